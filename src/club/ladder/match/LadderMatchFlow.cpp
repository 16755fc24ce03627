#include "club/ladder/match/LadderMatchFlow.h"

#include "club/ladder/match/MyClubVersusPlacementMatchBoxUI.h"
#include "club/ladder/match/PlacementMatchBuilder.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/GameData.h"
#include "foundation/app/DataCenter.h"
#include "match/missions/PlayMissionPresenter.h"
#include "match/screens/GameLoadingPageUI.h"
#include "texts/Ladders.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using Place = MyClubSubScene::Type;

MyClub::Ladders& OwnLadders() { return DataCenter::Inst::myClubMgr->ladders; }

void GoToStart() {
    if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(Place::VersusMatchStart);
}
}  // namespace

MyClub::LadderInfo& MyClub::LadderOfMatch() {
    return OwnLadders().matchDataMgr->playType == Match::PlayType::Play ? OwnLadders().action : OwnLadders().highlight;
}

void MyClub::EnterPlacementMatch(LadderType type) {
    if (SetPlacementMatch(type))
        MyClubVersusPlacementMatchBoxUI::Open(GoToStart);
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::ladderMatchCannotBePlayed);
}

void MyClub::GoToLadder() {
    const Place lobby = LadderOfMatch().isAction() ? Place::VersusAction : Place::VersusHighlight;
    if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(lobby, true);
}

void MyClub::PlayLadderMatch() {
    using Mission::Play::ContentsType::MyClubVersusAction;
    const auto& match = OwnLadders().matchDataMgr;
    if (LadderOfMatch().isAction()) {
        if (match->gameContents.isMyClubPreMatch)
            PlayMissionPresenter::ResetMissions(MyClubVersusAction);
        else
            PlayMissionPresenter::FillMissions(MyClubVersusAction, {Mission::Play::MissionType::Player});
    }
    GameData::OnMatchMode(match, Match::GameMode::MyClub, Match::GameSubMode::MyClub_Ladder);
    GameLoadingPageUI::Open();
    AppScene::Load(SceneType::GamePlayScene);
}
