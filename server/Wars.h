// The wars for galaxies. First both sides prepare; then the galaxies of each are open to the other.
//
// The others do their part by themselves. Each day the leader of the player's union has its galaxies repaired, raises the
// lowest one and declares a war; while it lasts, somebody of each side attacks every ten minutes.
#pragma once

#include <string>

struct Client;
struct Galaxy;
struct Person;
struct Union;
class Unions;

int ageOfWar(const Union&, int enemy);        // since it was declared; 0: there is none
bool isOpenTo(const Union&, const Galaxy&);   // now, or after the preparation
bool mayAttack(const Union&, const Galaxy&);  // now
void declareWar(Unions&, Union&, const Union& enemy);

// The holder's members take turns, the weakest first. Null: there are none, and only a boss is there.
const Person* defenderOf(Unions&, const Galaxy&);
// A fight of one of the union's, as its news tell it. Who destroys a galaxy holds it, if he may hold one more.
void endAttack(Unions&, Union&, const std::string& attacker, Galaxy&, bool won);

void moveOthers(Unions&, const Union& own);  // each day: those without a galaxy look for one
void beginDayOfWar(Client&);                 // of the player's union
void passWars(Client&);                      // as time goes by
