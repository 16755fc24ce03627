#include "account/NewAccountCreateGiftTBL.h"
#include "account/UserEmblemListTBL.h"
#include "account/UserKindTBL.h"
#include "account/UserSettingDefineTBL.h"
#include "account/UserSettingTeamTBL.h"
#include "account/UserSkinTimeTBL.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Clock.h"

TABLE(NewAccountCreateGiftTBL)
TABLE(UserEmblemKindTBL)
TABLE(UserEmblemListTBL)
TABLE(UserSettingDefineTBL)
TABLE(UserSettingTeamTBL)
TABLE(UserSkinKindTBL)
TABLE(UserSkinTimeTBL)

std::string UserEmblemData::name() const { return AppString::GetString(nameStringTID); }

std::vector<int> UserSettingTeamTBL::GetTeamList() {
    std::vector<int> teams;
    for (auto& data : GetDatas()) teams.push_back(data.teamTID);
    return teams;
}

SkinTime UserSkinTimeTBL::GetTime() {
    DateTime now = Clock::Now();
    auto row = GetData(now.month());
    if (!row) return SkinTime::Afternoon;
    auto [morning, afternoon, night] = row->times;
    if (now.hour() >= morning && now.hour() < afternoon) return SkinTime::Morning;
    return now.hour() >= afternoon && now.hour() < night ? SkinTime::Afternoon : SkinTime::Night;
}
