/*
 * Gathers account, union, money, emblems, skins and masteries in a single instance. The short
 * getters read through to those members, so nothing is stored twice. Writers change the members
 * directly and the setters here raise no signal; whoever listens to changed or moneyChanged
 * depends on somebody raising them.
 */
#pragma once
#include "account/Account.h"
#include "account/EmblemManager.h"
#include "account/GameMoney.h"
#include "account/SkinManager.h"
#include "account/Union.h"
#include "account/mastery/MasteryManager.h"
#include "foundation/Singleton.h"
#include "runtime/object/Signal.h"

// The player's own account, as the service tells it.
class UserInfo : public Singleton<UserInfo> {
public:
    static inline Signal changed, moneyChanged;

    // Has to run before masteries can be looked up, as it fills their list from the table; it also
    // resets everything else first.
    void Initialize();
    void Destroy() { Reset(); }
    void Reset();  // what was learned stays

    int accountID() const { return account.accountID; }
    const std::string& accountName() const { return account.accountName; }
    int emblemTID() const { return emblemMgr.GetCurrentTID(); }
    int accountSkinTID() const { return skinMgr.GetCurrentTID(); }

    int64_t gold() const { return accountMoney.GetValue(MoneyType::Gold); }
    int64_t cash() const { return accountMoney.GetValue(MoneyType::Cash); }
    int64_t mileage() const { return accountMoney.GetValue(MoneyType::Mileage); }
    int64_t myClubTP() const { return accountMoney.GetValue(MoneyType::MyClubTP); }
    int64_t myClubSP() const { return accountMoney.GetValue(MoneyType::MyClubSP); }
    // Replaces the balance under key 0 of that currency; amounts under other keys are not
    // addressed.
    void SetMoneyWithoutSave(MoneyType moneyType, int64_t value) { accountMoney.SetValue(moneyType, value); }

    static int maxNameChangeCount();
    // Counts changes already made: at 0 the next one is free, from 1 on it is not.
    bool IsFreeNameChange() const { return nameChangeCount < 1; }
    void SetNameChangeCount(int count) { nameChangeCount = count; }
    // Adds to the known count, whereas SetNameChangeCount replaces it.
    void IncNameChangeCount(int count) { nameChangeCount += count; }

    User::Account account;
    User::Union union_;  // "union" is a word of the language
    GameMoney accountMoney;
    User::EmblemManager emblemMgr;
    User::SkinManager skinMgr;
    User::MasteryManager masteryMgr;
    bool awaitsFirstStamp = false;  // from the making of the account until its first attendance popup is closed
    int nameChangeCount = 0;
};
