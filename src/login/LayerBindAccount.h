// Binds the device's account to one of another platform, or changes to another account. The Java side logs in to the
// platforms; after a change the game starts anew.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"
#include "java/Channel.h"
#include "login/AccountInfo.h"

class LayerBindAccount : public ScreenOf<LayerBindAccount, TypeLayerBindAccount> {
public:
	enum Operation : int { Bind = 0, Switch = 1, ChooseGoogle = 2 };

	void onEnter() override;
	void onShowOperateionItem(int operation);  // Bind or Switch: call it once the screen is open

	// ---- from the Java side
	void onReciveFromJavaAccount(const Table& accounts);  // the device's Google accounts, under any keys
	void onRespBindAccount(Table& answer);

private:
	enum InvokeType : int { BindGoogle = 1, BindFacebook = 2, SwitchGoogle = 3, SwitchFacebook = 4 };

	void showBindAccountList();
	void showGoogleAccount();
	Widget* initItem(int icon, const std::string& text);  // adds a row
	void onSelectItemEvent();
	void setInvokeType(InvokeType);

	void googleBound(Table& answer);
	void switched(Table& answer, LoginType);
	void bindFacebook(Table& answer);
	void logInWithFacebook(Table& answer);
	void onWaitRepLogin();                        // starts with the account that is kept now
	void onWaitFun(Table& answer, int stringId);  // soon shows the text, if there is one, and closes

	Layout* _root = nullptr;
	int _operation = Bind;
	InvokeType _invokeType = BindGoogle;  // what was chosen last
	Table _googleAccounts;
};
