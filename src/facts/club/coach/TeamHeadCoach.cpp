#include "facts/club/coach/TeamHeadCoach.h"

#include "cards/club/Bonus.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubLineupDefineTBL.h"
#include "facts/club/coach/CoachRules.h"
#include "texts/Staff.h"

namespace MyClub {
namespace {
TeamHeadAppliedStat LinesOf(Row<MyClubHeadCoachEffectData> effect) {
    TeamHeadAppliedStat lines;
    auto stat = effect ? MyClubHeadCoachStatTBL::GetData(effect->addStatID) : Row<MyClubHeadCoachStatData>();
    if (!stat) return lines;
    for (int targetTID : effect->targets) {
        auto target = MyClubLineupDefineTBL::GetData(targetTID);
        if (!target) continue;
        bool isPitcher = target->IsIncludedOnly(true);
        (isPitcher ? lines.pitcherStats : lines.batterStats)
            .push_back(
                {Manage::Utility::GetString(target->stringID), ToStatUnit(stat->addStat).GetPlayerStats(), isPitcher});
    }
    return lines;
}
}  // namespace

bool TeamHeadCoach::ApplyCoach(int kindTID, int expireSeconds) {
    coachInfo = MyClubHeadCoachKindTBL::GetData(kindTID);
    expireTime = coachInfo ? expireSeconds : 0;
    remainTime.Active(expireTime);
    preferEff = dispreferEff = {};
    if (coachInfo) {
        preferEff = MyClubHeadCoachEffectTBL::GetData(kindTID, coachInfo->preferID);
        dispreferEff = MyClubHeadCoachEffectTBL::GetData(kindTID, coachInfo->dispreferID);
    }
    preferStat = LinesOf(preferEff);
    nonPreferStat = LinesOf(dispreferEff);
    return isValid();
}

bool TeamHeadCoach::isSpecial() const {
    return coachInfo && coachInfo->grade == MyClubHeadCoachGradeTBL::GetMaxGrade();
}

void TeamHeadCoach::ApplyBuff(const PlayerList& cards) const {
    if (isUnderContract()) CoachRules::ApplyBuff(*coachInfo, cards);
}

void TeamHeadCoach::ClearBuff(const PlayerList& cards) {
    for (auto& card : cards) card->MyClubClearHeadCoach();
}

void TeamHeadCoach::InitRecruitSteps() {
    for (int type = +RecruitType::Recruit; type < +RecruitType::Max; ++type) recruitSteps[RecruitType(type)] = 0;
}

int TeamHeadCoach::GetRecruitStep(RecruitType type) const {
    auto step = recruitSteps.find(type);
    return step == recruitSteps.end() ? -1 : step->second;
}

std::string TeamHeadCoach::coachNameIncludedGrade() const {
    if (!coachInfo) return "";
    return Manage::Utility::GetStringFormat(Texts::coachOfClass,
                                            MyClubHeadCoachGradeTBL::GetGradeColor(coachInfo->grade), coachInfo->name,
                                            MyClubHeadCoachGradeTBL::GetGradeName(coachInfo->grade));
}

std::string TeamHeadCoach::recruitDesc() const {
    return Manage::Utility::GetStringFormat(Texts::wantsToLeadYourClub, coachNameIncludedGrade());
}

std::string TeamHeadCoach::appliedTeamListDesc() const {
    if (coachInfo && coachInfo->allTeamApplied()) return Manage::Utility::GetString(Texts::bestWithEverybody);
    auto text = Manage::Utility::GetString(Texts::bestWithPlayersOf);
    if (!coachInfo) return text;
    for (auto& team : Manage::Utility::GetTeamNames(coachInfo->teamGroupTID, false))
        text += '\n' + Manage::Utility::GetStringFormat(Texts::coachsTeamLine, team);
    return text;
}
}  // namespace MyClub
