#include "lobby/account/UserInfo.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add<UserInfo>("UserInfo");

void UserInfo::Reset() {
    account.Reset();
    accountMoney.Reset();
    nameChangeCount = 0;
    emblemTID = 0;
}
