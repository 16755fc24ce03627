#pragma once
#include "foundation/Singleton.h"
#include "lobby/account/Account.h"
#include "lobby/account/EmblemManager.h"
#include "lobby/account/GameMoney.h"
#include "lobby/account/SkinManager.h"
#include "lobby/mastery/MasteryManager.h"

// The player's own account, as the service tells it.
class UserInfo : public Singleton<UserInfo> {
public:
    void Initialize();
    void Destroy() { Reset(); }
    void Reset();  // what was learned stays

    int accountID() const { return account.accountID; }
    int emblemTID() const { return emblemMgr.GetCurrentTID(); }
    int accountSkinTID() const { return skinMgr.GetCurrentTID(); }

    static int maxNameChangeCount();
    bool IsFreeNameChange() const { return nameChangeCount < 1; }
    void SetNameChangeCount(int count) { nameChangeCount = count; }

    User::Account account;
    GameMoney accountMoney;
    User::EmblemManager emblemMgr;
    User::SkinManager skinMgr;
    User::MasteryManager masteryMgr;
    bool isCreate = false;  // from the making of the account until its first attendance popup is closed
    int nameChangeCount = 0;
};
