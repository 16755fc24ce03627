#include "club/scene/MyClubScene.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/timers/CustomTimer.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/topbar/MainTopUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

using MyClub::Utility::scheduleMgr;

class MyClubSeasonMatchQuickSceneUI : public UIBase {
public:
    void Apply() {
        auto& sides = scheduleMgr().matchDataMgr->teamMgr;
        unit_Away->Apply(sides.awayTeamTID());
        unit_Home->Apply(sides.homeTeamTID());
        UIUtil::SetText(text_Desc, scheduleMgr().isPlayAllStar() ? Texts::allStarsPlay : Texts::gameIsBeingPlayed,
                        scheduleMgr().roundNumber());
    }
    void ShowProgress(float part) { UIUtil::SetSlider(slider_Progress, part); }

private:
    Ref<UnitTeamUI> unit_Away, unit_Home;
    Ref<Text> text_Desc;
    Ref<Slider> slider_Progress;

    FIELDS(UIBase, unit_Away, unit_Home, text_Desc, slider_Progress)
};

COMPONENT(MyClubSeasonMatchQuickSceneUI)

// The player's game is decided by the ratings alone, after a moment in which he sees who plays.
class MyClubSeasonMatchQuickScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Execute() override;
    bool Back() override { return true; }

private:
    void OnQuickStart();

    Ref<MyClubSeasonMatchQuickSceneUI> subSceneUI;
    CustomTimer cTimer;
};

SUB_SCENE(SeasonMatchQuick, MyClubSeasonMatchQuickScene)

void MyClubSeasonMatchQuickScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Hide();
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubSeasonMatchQuickSceneUI>(MyClubSceneUI::UIType::SeasonMatchQuick);
    subSceneUI->Apply();
    subSceneUI->ShowProgress(0);
    cTimer.SetActive(true);
}

void MyClubSeasonMatchQuickScene::Execute() {
    constexpr float seconds = 2;
    if (!cTimer.Active()) return;
    cTimer.AddDeltaTime();
    subSceneUI->ShowProgress(cTimer.time / seconds);
    if (cTimer.time <= seconds) return;
    cTimer.SetActive(false);
    OnQuickStart();
}

static void PlayAndReport(const Shared<Match::DataManager>& game) {
    using namespace Match;
    Instance::Initialize(game, {}, true);
    GameManager& match = *Instance::gameMgr;
    if (game->gameLoader) Match::TakeUpGame(*game->gameLoader, match, true);
    GameKeeper::Link(GameKeeper::Kind::SeasonQuick);
    if (!Instance::matchSimulator->Play() || !match.gameKeeper) return;
    match.gameKeeper->ResetSimul();
    GameKeeper::OnSend_INGAME_GAMEEND();
}

// A game that fails has no result: the round's finish tells him so.
void MyClubSeasonMatchQuickScene::OnQuickStart() {
    try {
        PlayAndReport(scheduleMgr().matchDataMgr);
    } catch (const Error& error) {
        Log::Error(Format("the quick game can't be played: {0}", error.what()));
    }
    Match::Instance::Destroy();
    scheduleMgr().scheduleInfo.matchState = MyClub::Season::MatchState::Finish;
    scene.ChangeSubScene(Type::SeasonMatchFinish);
}
