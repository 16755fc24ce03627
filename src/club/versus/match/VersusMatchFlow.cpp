#include "club/versus/match/VersusMatchFlow.h"

#include "club/scene/MyClubScene.h"
#include "club/versus/match/MyClubVersusPlacementMatchBoxUI.h"
#include "club/versus/match/PlacementMatchBuilder.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/GameData.h"
#include "foundation/app/DataCenter.h"
#include "match/missions/PlayMissionPresenter.h"
#include "match/screens/GameLoadingPageUI.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using Place = MyClubSubScene::Type;

MyClub::Versus& Ladders() { return DataCenter::Inst::myClubMgr->versus; }

void GoToStart() {
    if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(Place::VersusMatchStart);
}
}  // namespace

MyClub::VersusInfo& MyClub::LadderOfMatch() {
    return Ladders().matchDataMgr->playType == Match::PlayType::Play ? Ladders().action : Ladders().highlight;
}

void MyClub::EnterPlacementMatch(VersusType type) {
    constexpr int cannotBePlayed = 852090;
    if (SetPlacementMatch(type))
        MyClubVersusPlacementMatchBoxUI::Open(GoToStart);
    else
        MessageBoxUI::Open(MsgType::Ok, cannotBePlayed);
}

void MyClub::GoToLadder() {
    const Place lobby = LadderOfMatch().isAction() ? Place::VersusAction : Place::VersusHighlight;
    if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(lobby, true);
}

void MyClub::PlayVersusMatch() {
    using Mission::Play::ContentsType::MyClubVersusAction;
    const auto& match = Ladders().matchDataMgr;
    if (LadderOfMatch().isAction()) {
        if (match->gameContents.isMyClubPreMatch)
            PlayMissionPresenter::ResetMissions(MyClubVersusAction);
        else
            PlayMissionPresenter::FillMissions(MyClubVersusAction, {Mission::Play::MissionType::Player});
    }
    GameData::OnMatchMode(match, Match::GameMode::MyClub, Match::GameSubMode::MyClub_Versus);
    GameLoadingPageUI::Open();
    AppScene::Load(SceneType::GamePlayScene);
}
