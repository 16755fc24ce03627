/*
 * Sets up and clears the account's state as a whole, and hooks it into the rest of the program.
 * Static initialisers register the class and forward refresh requests to its two signals before
 * anybody asks for the instance.
 */
#include "account/UserInfo.h"

#include "account/UserLevelTBL.h"
#include "account/UserSettingDefineTBL.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/AppData.h"
#include "foundation/app/RefreshUI.h"
#include "texts/UIString.h"

static const bool added = AppData::Add<UserInfo>("UserInfo");
// A box that closes may have changed what lies below it.
static const bool accountHearsOfBoxes = RefreshUI::Listen(RefreshKey::UserInfo, [] { UserInfo::changed.Raise(); });
// The money signal has its own key, so a refresh of the points doesn't raise the one for the whole
// account.
static const bool moneyHearsOfBoxes =
    RefreshUI::Listen(RefreshKey::GetMyClubPoint, [] { UserInfo::moneyChanged.Raise(); });

int User::Account::accountLevel() const { return UserLevelTBL::GetLevel(accountExp); }

std::string User::Account::lvAccountName() const {
    return Manage::Utility::GetStringFormat(Texts::userLevel, accountLevel()) + " " + accountName;
}

// Only for somebody who gained nothing that would have led on.
bool User::Account::IsMaxLevel(bool isSameLevel) const {
    // The level alone won't do: an account that has just climbed to the last level passes false
    // and gets false.
    return isSameLevel && accountLevel() == UserLevelTBL::maxLevel();
}

void UserInfo::Initialize() {
    Reset();
    emblemMgr.Initialize();
    skinMgr.Initialize();
    // Mastery is emptied and rebuilt only here, since Reset leaves it alone.
    masteryMgr.Initialize();
}

// Besides the masteries, awaitsFirstStamp also keeps its value.
void UserInfo::Reset() {
    account.Reset();
    union_.Reset();
    accountMoney.Reset();
    emblemMgr.Reset();
    skinMgr.Reset();
    nameChangeCount = 0;
}

int UserInfo::maxNameChangeCount() { return UserSettingDefineTBL::GetData(UserSettingDefineData::NameChangeLimit); }
