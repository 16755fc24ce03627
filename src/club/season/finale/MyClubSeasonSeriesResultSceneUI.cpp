#include "club/season/finale/MyClubSeasonSeriesResultSceneUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "club/season/finale/pages/SeasonSeriesResultPRRankUI.h"
#include "facts/season/SeasonPrizes.h"
#include "facts/season/SeasonRewardRules.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/awards/AwardRace.h"
#include "facts/season/awards/TeamStar.h"
#include "facts/season/league/RankingRules.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/AutoPlay.h"
#include "texts/SeasonFinale.h"
#include "ui/UIUtil.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(MyClubSeasonSeriesResultPennantUI)
COMPONENT(MyClubSeasonSeriesResultPostUI)
COMPONENT(MyClubSeasonSeriesResultSceneUI)

using namespace MyClub::Season;
using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
using MyClub::Utility::scheduleMgr;

namespace {
using Prize = SeasonSeriesResultItemUI::Prize;

// The best pitcher and the best batter are paid, too, and have no board of their own.
PlayerAwards WonByClub(AwardPage page) {
    ScheduleManager& league = scheduleMgr();
    PlayerAwards won = AwardRace::HeldByClub(league, page);
    if (page == AwardPage::GoldenGloves) return won;
    const auto best = page == AwardPage::Pitcher ? PlayerAwardType::Best_Pitcher : PlayerAwardType::Best_Batter;
    std::ranges::copy(league.playerAwardMgr().GatherAwardPlayers(best, best, 1, league.userTeamTID()),
                      std::back_inserter(won));
    return won;
}

// Where the club has won none of these, it sees what the first would have paid.
void ShowAwards(SeasonSeriesResultItemUI& item, AwardPage page, PlayerAwardType first) {
    const auto won = WonByClub(page);
    item.SetCount(GetStringFormat(Texts::soManyOfReward, won.size()));
    if (won.empty())
        item.SetReward(Prizes::ForAward(first), Prize::Missed);
    else
        item.SetReward(Prizes::ForAwards(won), Prize::Won);
}

void ShowMVP(SeasonSeriesResultItemUI& item, PlayerAwardType type) {
    ScheduleManager& league = scheduleMgr();
    const PlayerAwardInfo* award = league.playerAwardMgr().GetPlayerAwardInfo(type);
    auto card = award ? league.teamMgr.FindPlayer(award->record->teamTID, award->record->uniqueID) : nullptr;
    const bool isOurs = award && award->record->teamTID == league.userTeamTID();
    item.SetSubTitle(isOurs && card ? Manage::Utility::GetPlayerYearNameText(card->cardTID()) : "");
    item.SetCard(card);
    item.SetResult(isOurs ? "" : GetString(Texts::playsForAnotherClub), false);
    item.SetReward(Prizes::ForAward(type), isOurs ? Prize::Won : Prize::Missed);
}
}  // namespace

void MyClubSeasonSeriesResultPennantUI::Apply() {
    using enum PlayerAwardType;
    ShowAwards(*item_Pitcher, AwardPage::Pitcher, Pitcher_Win);
    ShowAwards(*item_Batter, AwardPage::Batter, Batter_AVG);
    ShowAwards(*item_GoldenGloves, AwardPage::GoldenGloves, Golden_P);
    ShowMVP(*item_MVP, Season_MVP);
    ShowTeamRank();
    AppSound::PlayUISound(UIEffectSound::RewardShow);
}

void MyClubSeasonSeriesResultPennantUI::ShowTeamRank() {
    using Standings = SeasonSeriesResultPRRankUI;
    auto own = scheduleMgr().userTeam();
    auto level = SeasonSettingDifficultTBL::GetData(scheduleMgr().level());
    if (!own || !level) return;
    const bool goesOn = level->isHasPostSeason && own->ranking() <= lastToGoOn;
    item_TeamRank->SetCount(GetStringFormat(Texts::placeInSeries, own->ranking()));
    item_TeamRank->SetResult(GetString(level->isHasPostSeason ? Standings::OutcomeText(goesOn) : Texts::seasonIsOver),
                             goesOn);
    item_TeamRank->SetTeam(own->teamTID);
    item_TeamRank->SetReward(Prizes::ForPennantRank(own->ranking()), Prize::Won);
}

void MyClubSeasonSeriesResultPostUI::Apply() {
    const bool hasPrizes = scheduleMgr().isGameReward();
    UIUtil::SetActive(item_MVP, hasPrizes);
    UIUtil::SetActive(go_Empty, !hasPrizes);
    if (hasPrizes) ShowMVP(*item_MVP, PlayerAwardType::Series_MVP);
    ShowTeamRank();

    const bool isChampion = scheduleMgr().scheduleInfo.seriesRank == MyClub::Utility::championRank;
    for (auto& part : {go_Light, go_Trophy, go_Confetti}) UIUtil::SetActive(part, isChampion);
    if (isChampion) AppSound::PlayBGMSound(BGMSoundType::InGame_Win);

    const auto own = scheduleMgr().userTeam();
    const bool looksBack = !isChampion && own && own->hasPennantRace;
    UIUtil::SetActive(go_Season, looksBack);
    if (looksBack) LookBack(*own);
}

void MyClubSeasonSeriesResultPostUI::OnHidden() {
    if (AppSound::isPlaying(BGMSoundType::InGame_Win)) AppSound::PlayRandomBGM();
}

void MyClubSeasonSeriesResultPostUI::ShowTeamRank() {
    constexpr int byPlace[] = {Texts::notQualified, Texts::champions,       Texts::runnersUp,
                               Texts::outInPlayoff, Texts::outInFirstRound, Texts::lostTheWildCard};
    const int place = MyClub::Utility::PlaceOfSeriesRank(scheduleMgr().scheduleInfo.seriesRank);
    item_TeamRank->SetTeam(scheduleMgr().userTeamTID());
    item_TeamRank->SetResult(GetString(byPlace[place]), place == 1 || place == 2);
    const ItemUnit firstTitle = Prizes::ForFirstTitle();
    const ItemUnit series = scheduleMgr().isGameReward() ? Prizes::ForPostSeason() : ItemUnit();
    item_TeamRank->SetReward(firstTitle.isValid() ? firstTitle : series, Prize::Won);
    if (firstTitle.isValid() && series.isValid())
        item_TeamRank->NameReward(
            GetStringFormat(Texts::rewardAndReward, Prizes::Name(firstTitle), Prizes::Name(series)));
}

void MyClubSeasonSeriesResultPostUI::LookBack(const Team& own) {
    const TeamRankInfo& race = *own.rankInfo;
    item_TeamRank->SetCount(GetStringFormat(Texts::placeInSeries, race.ranking));
    UIUtil::SetText(text_Games, race.drawCount ? Texts::wonLostDrawnInRun : Texts::wonLostInRun, race.winCount,
                    race.loseCount, race.drawCount);
    const TeamStar star = FindTeamStar(own, own.recordInfo);
    UIUtil::SetText(text_Star, star.player ? GetStringFormat(Texts::starOfRun, star.player->name(), star.figures) : "");
    UIUtil::SetActive(unit_Star, bool(star.player));
    unit_Star->Apply(star.player);
    unit_Star->SetRaycastTarget(false);
    if (race.ranking > lastToGoOn) LookAhead(race.ranking);
}

void MyClubSeasonSeriesResultPostUI::LookAhead(int place) {
    const int missing = place - lastToGoOn;
    item_TeamRank->SetNote(
        GetStringFormat(missing == 1 ? Texts::onePlaceShort : Texts::placesShort, lastToGoOn, missing));
}

void MyClubSeasonSeriesResultSceneUI::Apply() {
    MainTopUI::Active(SeasonSeriesResultBoxUI::title);
    MainTopUI::HideBackButton();
    const bool isPennantRace = scheduleMgr().scheduleInfo.isPennantRace();
    pennantUI->SetActive(isPennantRace);
    postUI->SetActive(!isPennantRace);
    isPennantRace ? pennantUI->Apply() : postUI->Apply();
}

void MyClubSeasonSeriesResultSceneUI::OnClickNextSeries() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onNextSeries();
}
