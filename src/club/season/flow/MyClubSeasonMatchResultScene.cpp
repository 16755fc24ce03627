#include "club/season/flow/MyClubSeasonMatchResultScene.h"

#include "club/scene/MyClubScene.h"
#include "club/season/flow/SeasonFlow.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "foundation/app/DataCenter.h"
#include "match/missions/PlayMissionPresenter.h"
#include "match/results/MatchResultSceneUI.h"
#include "match/results/boxes/MatchExpBoxUI.h"
#include "ui/WaitingUI.h"
#include "ui/topbar/MainTopUI.h"

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

SUB_SCENE(SeasonMatchResult, MyClubSeasonMatchResultScene)

void MyClubSeasonMatchResultScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(SeasonTitle);
    MainTopUI::HideBackButton();
    MainTopUI::DisableUserInfo();
    subSceneUI = sceneUI().ActiveSubSceneUI<MatchResultSceneUI>(MyClubSceneUI::UIType::SeasonMatchResult, false);
    subSceneUI->Init();
    subSceneUI->onPageEnd = Bind(this, &MyClubSeasonMatchResultScene::OnNextMatch);
    Refresh();
    auto& league = scheduleMgr();
    league.OnNextRound(true);
    league.matchDataMgr->setInfo.roundNo = league.roundNumber();
}

void MyClubSeasonMatchResultScene::Refresh() {
    auto& match = scheduleMgr().matchDataMgr;
    if (!match->gameReward.isValid) return WaitingUI::Active(true);
    WaitingUI::Break();
    subSceneUI->SetActive(true);
    subSceneUI->Apply(match);
}

void MyClubSeasonMatchResultScene::Exit() {
    subSceneUI = {};
    MatchExpBoxUI::Close();
    PlayMissionPresenter::ResetMissions(Mission::Play::ContentsType::MyClubSeason);
    if (DataCenter::Inst::myClubSeasonMgr) scheduleMgr().matchDataMgr->gameReward.Clear();
}

// It closes a box score, and leads nowhere.
bool MyClubSeasonMatchResultScene::Back() {
    subSceneUI->Shuts();
    return true;
}

void MyClubSeasonMatchResultScene::NextPage() {
    if (subSceneUI && !isEndPage()) subSceneUI->Refresh(MatchResultSceneUI::Page::ExpView);
}

bool MyClubSeasonMatchResultScene::isEndPage() const { return subSceneUI && subSceneUI->isEndPage(); }

void MyClubSeasonMatchResultScene::OnNextMatch() {
    const bool isOver = scheduleMgr().seriesType() >= SeriesType::SeriesResult;
    scene.ChangeSubScene(isOver ? Type::SeasonFinish : Type::SeasonMatchMain);
}
