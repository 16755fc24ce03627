#include "club/menu/MenuPanels.h"

#include "cards/club/MyClubInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/menu/FirstHistory.h"
#include "club/menu/MyClubTeamResourceTBL.h"
#include "engine/core/GameGlobal.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "facts/locks/ContentsLock.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionPages.h"
#include "texts/Club.h"
#include "texts/TutorialDownload.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/pictures/VersusImages.h"
#include "ui/tags/BusinessEventTagUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

TABLE(MyClubTeamResourceTBL)
COMPONENT(MyClub::TeamManagePanel)
COMPONENT(MyClub::TrainingPanel)
COMPONENT(MyClub::SeasonPanel)
COMPONENT(MyClub::VersusPanel)
COMPONENT(MyClub::RecruitPanel)

namespace MyClub {
void TeamManagePanel::Set(const MyClubManager& club) {
    const int overall = club.mainRosterOverall();
    unitTeamUI->ApplyByGroupTID(club.teamGroupTID);
    UIUtil::SetText(text_Overall, "{0}", overall);
    UIUtil::SetSlider(slider_Overall, float(overall) / float(GameGlobal::maxStatusLimit()));
    if (auto picture = MyClubTeamResourceTBL::GetData(club.teamGroupTID))
        UIUtil::SetImage(image_TeamBG, Manage::Utility::GetSpriteTeamLobby(picture->lobbyRescName));
}

int TrainingPanel::CountWaiting(const Roster& roster) {
    int count = 0;
    for (auto& card : roster.GetPlayers())
        if (auto& info = card->myClubInfo) count += info->isAbleTraining() + info->isAbleUpgrade();
    return count;
}

void TrainingPanel::Set(const Roster& roster) {
    const int count = CountWaiting(roster);
    UIUtil::SetActive(image_UpArrow, count > 0);
    UIUtil::SetText(text_Count, "{0}", count);
}

float SeasonPanel::Progress(const Net::MyClubBriefSeasonInfo& season, int gameCount) {
    if (season.isPostSeason()) return 1;
    return gameCount > 0 ? float(season.totalWin + season.totalLose + season.totalDraw) / float(gameCount) : 0;
}

void SeasonPanel::Set(const Net::MyClubBriefSeasonInfo& season) {
    auto level = SeasonSettingDifficultTBL::GetData(season.leagueLevel);
    const bool isRunning = level && season.isCreate() && !ContentsLock::IsLock(ContentsID::season);
    UIUtil::SetActive(case_Main, isRunning);
    UIUtil::SetActive(case_First, !isRunning);
    if (!isRunning) return;

    const float progress = Progress(season, level->gameCount);
    UIUtil::SetImage(image_LevelEmblem, UIUtil::GetAtlas("SeasonLevelIcon"), level->iconRescName);
    UIUtil::SetSlider(slider_Progress, progress);
    UIUtil::SetText(text_Progress, Texts::percent, int(std::nearbyint(progress * 100)));
    Describe(season, *level);
}

void SeasonPanel::Describe(const Net::MyClubBriefSeasonInfo& season, const SeasonSettingDifficult& level) {
    using enum Season::SeriesType;
    if (season.is({SeriesResult, SeasonResult})) {
        UIUtil::SetText(text_Title, level.levelName);
        UIUtil::SetText(text_Desc, Texts::seasonOverInMenu);
    } else if (season.isPennant()) {
        auto& own = DataCenter::Inst::myClubSeasonMgr->teamRankInfo;
        UIUtil::SetText(text_Title, Texts::leagueAndGame, level.levelName,
                        season.is({PennantRace}) ? int(season.leagueRound) : level.gameCount, level.gameCount);
        UIUtil::SetText(text_Desc, own ? Texts::recordAndRank : Texts::recordOfClub, season.totalWin, season.totalDraw,
                        season.totalLose, own ? own->ranking : -1);
    } else {
        UIUtil::SetText(text_Title, Texts::seriesAndScore, level.levelName, Utility::GetSeriesName(season.seriesType));
        UIUtil::SetText(text_Desc, Texts::recordOfClub, season.totalWin, season.totalDraw, season.totalLose);
    }
}

void VersusPanel::Set(const MyClubManager& club, LadderType type) {
    const bool isAction = type == LadderType::Action;
    const int round = club.placementMatchRec.GetCurrRound(type);
    const bool isPlacement = club.placementMatchRec.IsPlacement(type);
    const bool isFirst = (isPlacement && round == 0) ||
                         ContentsLock::IsLock(isAction ? ContentsID::actionLadder : ContentsID::highlightLadder);
    UIUtil::SetActive(case_First, isFirst);
    UIUtil::SetActive(case_Main, !isFirst);
    UIUtil::SetActive(case_Batch, isPlacement);
    UIUtil::SetActive(case_Season, !isPlacement);
    if (isPlacement) return UIUtil::SetText(text_BatchStatus, Texts::playedOfAll, round, PlacementMatch::maxCount());

    auto& ladder = isAction ? club.ladders.action : club.ladders.highlight;
    Utility::SetLadderStatus(ladder, text_SeasonStatus, Texts::pointsAndRank, Texts::pointsAndRankFarDown);
    Utility::SetLadderGradeIcon(ladder, image_Grade);
    ui_EventTag->Refresh();
}

void RecruitPanel::Set(MyClubManager& club) {
    constexpr int ways[] = {ContentsID::auction, ContentsID::freeAgents, ContentsID::trade};
    auto open = std::ranges::find_if_not(ways, ContentsLock::IsLock);
    const bool isLocked = open == std::end(ways);
    UIUtil::SetActive(tab_Lock, isLocked);
    UIUtil::SetActive(go_Open, !isLocked);
    if (isLocked) return UIUtil::SetText(text_LockDesc, WhyLocked());
    const auto shown = std::ranges::find_if(button_Tabs, [](auto& tab) { return tab->isOn(); });
    if (shown == button_Tabs.end() || ContentsLock::IsLock(ways[shown - button_Tabs.begin()]))
        button_Tabs[size_t(open - ways)]->SetOn(true);
    regist->Set(club.auctionMgr.regist);
    bid->Set(club.auctionMgr.bid);
    const int waiting = club.faData.AbleRecruitCount();
    UIUtil::SetText(text_ScoutDesc, waiting > 0 ? Texts::freeAgentsWaiting : Texts::noFreeAgentWaiting, waiting);
}

// No level is promised while the service keeps it closed.
std::string RecruitPanel::WhyLocked() {
    auto* lock = DataCenter::Inst::contentsLockMgr->GetLockData(ContentsID::freeAgents);
    if (lock && lock->systemLock()) return lock->customDesc;
    auto scout = ContentsLevelingTBL::GetData(ContentsID::freeAgents),
         trade = ContentsLevelingTBL::GetData(ContentsID::trade);
    return scout && trade ? Manage::Utility::GetStringFormat(Texts::scoutingAndTradesOpenAt, scout->unlockLevel,
                                                             trade->unlockLevel)
                          : "";
}

void RecruitPanel::OnTab(bool on) {
    if (!on) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    for (size_t i = 0; i < group_Pages.size(); ++i) UIUtil::SetActive(group_Pages[i], button_Tabs[i]->isOn());
}
}  // namespace MyClub
