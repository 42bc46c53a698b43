// The answers of the maker's account and configuration services, as the Java side brings them. So far it only has its
// place.
#pragma once

class MgrHttpProxy {};
