#include "account/UserInfo.h"
#include "club/ladder/lobby/MyClubVersusLobbyScene.h"
#include "club/menu/MyClubMainMenuSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "protocol/club/Auction.h"
#include "protocol/club/Recruit.h"
#include "protocol/lobby/ClubBriefs.h"
#include "runtime/base/Clock.h"
#include "texts/Club.h"
#include "ui/locks/ContentsLockUIManager.h"
#include "ui/topbar/MainTopUI.h"

// The club's menu. It asks how the season and the ladders stand, and shows once it knows.
class MyClubMainMenuScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void Execute() override;
    void Exit() override;
    bool Back() override;

private:
    static constexpr auto answersFlag = BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MYCLUB_MAINMENU;
    static constexpr auto lobbyFlag = BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_VERSUS_LOBBY;

    void Refresh();
    void AskForSummaries();
    void Initialize();
    void OnClickContents(Type type);
    void OnEnterLadder(Type lobby);
    void EnterLobbyOnceKnown();

    Ref<MyClubMainMenuSceneUI> subSceneUI;
    Type toMoveLadder = Type::VersusAction;
    double enteredAt = 0;
};

SUB_SCENE(MainMenu, MyClubMainMenuScene)

void MyClubMainMenuScene::OnMade() {
    Follow(this, &MyClubMainMenuScene::Refresh, MyClubManager::changed, MyClubManager::cardsChanged, UserInfo::changed);
}

void MyClubMainMenuScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::clubMenu);
    enteredAt = Clock::UnscaledTime();
    AskForSummaries();
    ContentsLockUIManager::Refresh();
    Execute();
}

// What is closed isn't asked for, and counts as answered.
void MyClubMainMenuScene::AskForSummaries() {
    using namespace Net::GProtocol;
    auto& flags = BehaviorFlagManager::Inst();
    auto ask = [&](Type place, auto send) {
        if (ContentsLock::IsLock(SceneNoOf(place)) || !send().isOK()) flags.AddConditionCount(answersFlag);
    };
    flags.PutupFlag(answersFlag);
    ask(Type::RecruitFAPlayer, OnSend_R_MYCLUB_SCOUT_INFO);
    ask(Type::AuctionRegist, OnSend_R_AUCTION_REGIST_LIST);
    ask(Type::AuctionBid, OnSend_R_AUCTION_BID_LIST);
    ask(Type::SeasonLoad, OnSend_R_SEASON_BRIEF_INFO);
    ask(Type::SeasonLoad, [] { return OnSend_R_SEASON_BRIEF_TEAM_INFO(); });
    ask(Type::VersusAction, OnSend_R_VERSUS_ACTION_BRIEF_INFO);
    ask(Type::VersusHighlight, OnSend_R_VERSUS_HIGHLIGHT_BRIEF_INFO);
}

void MyClubMainMenuScene::Execute() {
    constexpr double longestWait = 3;  // seconds; then it shows what it has
    auto& flags = BehaviorFlagManager::Inst();
    if (subSceneUI) return EnterLobbyOnceKnown();
    if (!flags.AbleToFlagLower(answersFlag) && Clock::UnscaledTime() - enteredAt < longestWait) return;
    flags.LowerFlag(answersFlag);
    Initialize();
}

void MyClubMainMenuScene::Initialize() {
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubMainMenuSceneUI>(MyClubSceneUI::UIType::MainMenu);
    subSceneUI->onClickContents = Bind(this, &MyClubMainMenuScene::OnClickContents);
    subSceneUI->ApplyPanels();
    auto& state = myClubMgr().createState;
    if (state == MyClub::CreateState::NowCreate) state = MyClub::CreateState::WasCreated;
}

void MyClubMainMenuScene::OnClickContents(Type type) {
    if (type == Type::VersusAction || type == Type::VersusHighlight)
        OnEnterLadder(type);
    else
        scene.ChangeSubScene(type);
}

// The menu stays until the lobby has all that it shows.
void MyClubMainMenuScene::OnEnterLadder(Type lobby) {
    toMoveLadder = lobby;
    DataCenter::Inst::advertisingMgr->matchType = +lobby;
    MyClubVersusLobbyScene::AskForLobby(MyClubVersusLobbyScene::LadderOf(lobby));
}

void MyClubMainMenuScene::EnterLobbyOnceKnown() {
    auto& flags = BehaviorFlagManager::Inst();
    if (!flags.AbleToFlagLower(lobbyFlag)) return;
    flags.LowerFlag(lobbyFlag);
    auto ladder = MyClubVersusLobbyScene::LadderOf(toMoveLadder);
    myClubMgr().ladders.GetLadder(+ladder).receivedPacket = true;
    scene.ChangeSubScene(toMoveLadder);
}

void MyClubMainMenuScene::Exit() { subSceneUI = {}; }

bool MyClubMainMenuScene::Back() {
    AppScene::Load(SceneType::MainMenuScene);
    return true;
}

void MyClubMainMenuScene::Refresh() {
    if (subSceneUI) subSceneUI->ApplyPanels();
}
