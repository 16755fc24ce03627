#include "facts/quickmatch/QuickMatchManagerX.h"

#include "cards/Roster.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/quickmatch/QuickMatchLineup.h"
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Random.h"

namespace DataCenter {
static const bool quickMatchFilled = Inst::Fill<QuickMatchManagerX, &Inst::quickMatchMgr>("quickMatchMgr");

QuickMatchManagerX& QuickMatchManagerX::Get() { return *Inst::quickMatchMgr; }

void QuickMatchManagerX::Initialize() {
    *this = {};
    bookmarkInfo.Initialize();
    matchInfo.Reset();
}

QuickMatch::Team* QuickMatchManagerX::GetTeam(int accountID) {
    for (auto* side : {&awayTeam(), &homeTeam()})
        if (side->accountID == accountID) return side;
    return nullptr;
}

void QuickMatchManagerX::DefaultMatchOptions(QuickMatch::Mode mode, const QuickMatch::TeamSetInfo& mine,
                                             const QuickMatch::TeamSetInfo& opponent) {
    matchInfo.SetPlayMode(mode);
    if (auto usual = QuickMatchDefaultOptionTBL::GetData(+mode))
        ChangeOptions(usual->playTypeOptionTID, -1, usual->weatherOptionTID, usual->timeOptionTID);
    auto team = TeamListTBL::GetData(mine.teamTID);
    if (!team) return;
    matchInfo.SetStadium(team->teamGround);
    matchInfo.ApplyTeam(FieldType::Home, mine);
    if (mode == QuickMatch::Mode::vsCom) matchInfo.ApplyTeam(FieldType::Away, opponent);
}

void QuickMatchManagerX::ChangeOptions(int playTypeTID, int stadiumTID, int weatherOptionTID, int timeOptionTID) {
    if (playTypeTID >= 0) matchInfo.SetPlayType(playTypeTID);
    if (stadiumTID >= 0) matchInfo.SetStadium(stadiumTID);
    if (weatherOptionTID >= 0) matchInfo.SetWeatherOption(weatherOptionTID);
    if (timeOptionTID >= 0) matchInfo.SetTimeOption(timeOptionTID);
}

void QuickMatchManagerX::CalcStarterStamina_vsCom() {
    auto rule = PlayTypeSettingTBL::GetData(matchInfo.playRuleType);
    if (matchInfo.playMode != QuickMatch::Mode::vsCom || !rule) return;
    const int pitches = Random::Stream("setup").Int(rule->minPitchCount, rule->maxPitchCount + 1);
    for (auto* side : {&matchInfo.myTeam, &matchInfo.opTeam}) {
        side->pitchCount = pitches;
        QuickMatch::TireStarters(*side);
    }
}
}  // namespace DataCenter
