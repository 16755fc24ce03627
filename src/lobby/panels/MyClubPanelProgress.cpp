#include "facts/club/MyClubManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/SeriesStanding.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"
#include "lobby/panels/MyClubPanel.h"
#include "lobby/ranks/MainMenuModeBtnUI.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/motion/TweenValue.h"

using MyClubPanel = MainMenuPanelUI::MyClubPanel;
using Unit = MainMenuVersusProgressUnitUI;
using enum Unit::State;

COMPONENT(MainMenuPanelUI::MyClubPanel::Versus)
RECORD(MyClubPanel::Season)

namespace {
using States = std::vector<Unit::State>;

// What was played, and the match after it.
States BatchStates(const std::vector<MyClub::PlacementMatch::Data>& matches) {
    States states(matches.size(), Empty);
    size_t next = 0;
    for (size_t i = 0; i < matches.size(); ++i)
        if (matches[i].result >= 0) {
            states[i] = Complete;
            next = i + 1;
        }
    if (next < states.size()) states[next] = Next;
    return states;
}

// Those before the present one are through.
States StatesUntil(int present, size_t count) {
    States states(count, Empty);
    for (int i = 0; i < int(count); ++i)
        if (i <= present) states[size_t(i)] = i < present ? Complete : Next;
    return states;
}
}  // namespace

void MyClubPanel::Versus::Set(MyClub::LadderType newType, Action<> onClick) {
    ladderType = newType;
    Refresh();
    if (!button) return;
    bool isAction = ladderType == MyClub::LadderType::Action;
    button->Apply(isAction ? Texts::panelAction : Texts::panelHighlight,
                  isAction ? Texts::pitchByPitch : Texts::justWatch);
    button->onAction = [onClick](int) { onClick(); };
}

void MyClubPanel::Versus::Refresh() {
    constexpr int lastDay = 6;
    auto& club = *DataCenter::Inst::myClubMgr;
    bool isPlacement = club.placementMatchRec.IsPlacement(ladderType);
    UIUtil::SetActive(case_Batch, isPlacement);
    UIUtil::SetActive(case_Main, !isPlacement);
    if (isPlacement) {
        auto& matches =
            ladderType == MyClub::LadderType::Action ? club.placementMatchRec.action : club.placementMatchRec.highlight;
        return Unit::SetRow(batchProgressUnitUIs, BatchStates(matches), Unit::Type::Batch);
    }
    auto& ladder = club.ladders.GetLadder(+ladderType);
    MyClub::Utility::SetLadderStatus(ladder, text_Ranking, Texts::rankAndPoints, Texts::rankBelowAndPoints);
    MyClub::Utility::SetLadderGradeIcon(ladder, image_Grade);
    Unit::SetRow(mainProgressUnitUIs, StatesUntil(lastDay - ladder.expireSeason.days(), mainProgressUnitUIs.size()),
                 Unit::Type::Season);
}

void MyClubPanel::Season::Set(const MyClubManager& club) {
    auto& info = club.briefSeasonInfo;
    const bool isKnown = !BehaviorFlagManager::Inst().isUp(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU);
    UIUtil::SetActive(group_EmptySeason, isKnown && !info.isCreate());
    UIUtil::SetActive(group_ValidSeason, info.isCreate());
    if (!info.isCreate()) return TellLast(info);
    auto level = SeasonSettingDifficultTBL::GetData(info.leagueLevel);
    if (!level) return;

    using enum MyClub::Season::SeriesType;
    auto series = MyClub::Season::SeriesType(info.seriesType);
    UIUtil::SetText(text_SeasonLevel, level->levelName);
    UIUtil::SetImage(image_LevelEmblem, UIUtil::GetAtlas("SeasonLevelIcon"), level->iconRescName);
    if (series == SeriesResult || series == SeasonResult)
        UIUtil::SetText(text_SeasonProgress, Texts::seasonOverInLobby);
    else if (info.isPennant() || info.isPennantResult())
        UIUtil::SetText(text_SeasonProgress, Texts::gameOfSeason,
                        info.isPennantResult() ? level->gameCount : info.leagueRound, level->gameCount);
    else
        UIUtil::SetText(text_SeasonProgress, MyClub::Utility::GetSeriesName(info.seriesType));
    UIUtil::SetActive(go_PostSeason, IsPostSeason(series));
    UIUtil::SetText(text_SeriesStanding, MyClub::Utility::GetSeriesStanding(info.seriesType, info.leagueRound));
    SetProgress(info, level->gameCount);
}

void MyClubPanel::Season::TellLast(const Net::MyClubBriefSeasonInfo& info) {
    const std::string place = MyClub::Utility::GetLastPlace(info);
    const bool isChampion = info.leagueRound == MyClub::Utility::championsPlace;
    auto level = SeasonSettingDifficultTBL::GetData(info.leagueLevel);
    text_LastPlace->SetColorOption(isChampion ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    if (place.empty() || !level) {
        UIUtil::SetText(text_LastPlace, Texts::aSeasonAwaits);
        return UIUtil::SetText(text_NextSeason, Texts::readyForOpeningDay);
    }
    UIUtil::SetText(text_LastPlace, place);
    UIUtil::SetText(text_NextSeason, Texts::nextSeasonAwaits, level->levelName);
}

void MyClubPanel::Season::SetProgress(const Net::MyClubBriefSeasonInfo& info, int gameCount) {
    bool isRunning = info.isPennant() && !info.isPennantResult();
    bool isPlayoff = info.isSemiPlayoff() || info.isPlayoff();
    bool isSeries = info.seriesType == +MyClub::Season::SeriesType::PostSeason_S;
    UIUtil::SetActive(case_PennantRace, isRunning);
    UIUtil::SetActive(case_WildCard, info.isWildCard());
    UIUtil::SetActive(case_SemiNPlayoff, isPlayoff);
    UIUtil::SetActive(case_Series, isSeries);
    if (isRunning) Fill(gameCount ? float(info.leagueRound) / float(gameCount) : 0);

    auto show = [&](const ProgressRow& row, Unit::SubType subType = Unit::SubType::None) {
        Unit::SetRow(row, StatesUntil(info.leagueRound - 1, row.size()), Unit::Type::LeagueSeason, subType);
    };
    if (info.isWildCard()) show(wildCardProgressUnitUIs, Unit::SubType::WildCard);
    if (isPlayoff) show(playoffProgressUnitUIs);
    if (isSeries) show(seriesProgressUnitUIs);
}

void MyClubPanel::Season::Fill(float share) {
    if (!counter || !case_PennantRace) return UIUtil::SetSlider(case_PennantRace, share);
    counter->onPlaying = counter->onFinish = [bar = case_PennantRace](float now) { UIUtil::SetSlider(bar, now); };
    counter->Play(case_PennantRace->Value(), share, countSeconds);
}
