/*
 * Fills the card that announces a match and keeps the action that starts it. A caller either edits
 * the settings from GetSetInfo and passes them to the first Apply, or gives just an action to the
 * second, which builds settings from both lineups and calls the first. Each team's half is
 * delegated to MatchStartTeamUI, and a placement match adds its round and record. The action waits
 * in setInfo until OnMatchStart runs it, so setInfo must not be reset between Apply and that call.
 */
#include "match/results/MatchStartUI.h"

#include "cards/utility/PlayerUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/DataManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/resources/UIResc.h"
#include "match/results/MatchOutcome.h"
#include "match/results/MatchStartTeamUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "texts/MatchResults.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(MatchStartUI)

static UIResc VersusCard() { return {"Match", "MatchStartUI"}; }

// Builds a fresh SetInfo from the four members named here and assigns it over this one. Every
// member left out falls back to its default, so emblems, titles, top and bottom lines and the
// start action are dropped. A new member is cleared too unless it is added to this list.
void MatchStartUI::SetInfo::Reset() {
    *this = {.awayMiddleData = awayMiddleData,
             .homeMiddleData = homeMiddleData,
             .matchType = matchType,
             .ladderType = ladderType};
}

Ref<MatchStartUI> MatchStartUI::Load(UIManager& uiMgr, int index, const Ref<SceneObject>& parent) {
    return uiMgr.Active<MatchStartUI>(index, VersusCard(), parent);
}

Ref<MatchStartUI> MatchStartUI::Load(const Ref<SceneObject>& parent) {
    return MakeUI<MatchStartUI>(parent, VersusCard());
}

// Hands out the member itself, not a copy, and clears it on each call. Take the reference once and
// fill it, as a second call wipes what was written.
MatchStartUI::SetInfo& MatchStartUI::GetSetInfo() {
    setInfo.Reset();
    return setInfo;
}

void MatchStartUI::Apply(const Match::DataManager& dataMgr, const SetInfo& settings) {
    // The whole settings are kept because onMatchStart is needed after this call has returned.
    setInfo = settings;
    UIUtil::SetText(text_Stadium, Manage::Utility::GetStadiumName(dataMgr.setInfo.stadiumTID, false));
    UIUtil::SetText(text_TopDataTitle, settings.topDataTitle);
    UIUtil::SetText(text_BotDataTitle, settings.botDataTitle);
    ui_AwayTeam->Apply(dataMgr.teamMgr.awayTeam(), settings.awayTopData, settings.awayMiddleData, settings.awayBotData,
                       settings.awayEmblem, settings.matchType);
    ui_HomeTeam->Apply(dataMgr.teamMgr.homeTeam(), settings.homeTopData, settings.homeMiddleData, settings.homeBotData,
                       settings.homeEmblem, settings.matchType);

    // The three tests exclude one another, so one info block at most is on.
    UIUtil::SetActive(go_NormalMatchInfo, settings.matchType == MatchType::NormalMatch);
    UIUtil::SetActive(go_QuickMatchInfo, settings.matchType == MatchType::QuickMatch);
    UIUtil::SetActive(go_PlacementMatchInfo, settings.matchType == MatchType::PlacementMatch);
    // The ladder type is read for placement matches alone.
    if (settings.matchType == MatchType::PlacementMatch) ApplyPlacement(settings.ladderType);
}

void MatchStartUI::Apply(const Match::DataManager& dataMgr, Action<> onMatchStart) {
    using Manage::Emblem::Utility::GetUserEmblem;
    // Both teams are dereferenced here, so both must be present, although the other Apply accepts
    // an empty one.
    const Match::TeamInfo &away = *dataMgr.teamMgr.awayTeam(), &home = *dataMgr.teamMgr.homeTeam();
    // What is not named takes its default: the match type is NormalMatch and the middle lines are
    // empty. As the first Apply stores these settings, they also replace the kind and middle lines
    // kept from before.
    Apply(dataMgr, {.awayEmblem = GetUserEmblem(away.userEmblemTID),
                    .homeEmblem = GetUserEmblem(home.userEmblemTID),
                    .topDataTitle = AppString::GetString(Texts::leadingPitchers),
                    .botDataTitle = AppString::GetString(Texts::leadingBatters),
                    .awayTopData = ToText(away.GetLineupTotalOverall(true)),
                    .awayBotData = ToText(away.GetLineupTotalOverall(false)),
                    .homeTopData = ToText(home.GetLineupTotalOverall(true)),
                    .homeBotData = ToText(home.GetLineupTotalOverall(false)),
                    .onMatchStart = std::move(onMatchStart)});
}

// Reads the record straight from the club manager, so the numbers are those of the moment the card
// is filled.
void MatchStartUI::ApplyPlacement(MyClub::LadderType ladder) {
    auto& placement = DataCenter::Inst::myClubMgr->placementMatchRec;
    auto count = [&](Match::MatchResult result) {
        // Any ladder other than Action is counted from the highlight list.
        auto& matches = ladder == MyClub::LadderType::Action ? placement.action : placement.highlight;
        return int(std::ranges::count(matches, +result, &MyClub::PlacementMatch::Data::result));
    };
    using enum Match::MatchResult;
    // The round is counted from zero, so a current round of 0 is shown as 1.
    UIUtil::SetText(text_PlacementRound, Texts::placementMatch, placement.GetCurrRound(ladder) + 1);
    UIUtil::SetText(text_PlacementRec, Texts::wonDrawnLost, count(Win), count(Draw), count(Lose));
}

void MatchStartUI::OnShown() { AppSound::PlayUISound(UIEffectSound::MatchingShow); }
void MatchStartUI::OnPlayEffSound() { AppSound::PlayUISound(UIEffectSound::MatchingCountDown); }
void MatchStartUI::OnMatchStart() { setInfo.onMatchStart(); }
