#include "cards/utility/TextUtility.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/season/finale/MyClubSeasonEndResultBoxUI.h"
#include "club/season/finale/SeasonFinaleScene.h"
#include "club/season/finale/pages/SeasonSeriesResultBoxUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "match/missions/PlayMissionPresenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/season/PostSeason.h"
#include "texts/SeasonFinale.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(MyClubSeasonEndResultBoxUI)

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

// Sums the season up, ends it, and asks whether there shall be another.
class MyClubSeasonResultScene : public SeasonFinaleScene {
public:
    using SeasonFinaleScene::SeasonFinaleScene;

    void Enter() override {
        MyClubSubScene::Enter();
        sceneUI().ActiveSubSceneUI<UIBase>(MyClubSceneUI::UIType::SeasonResult);
        MainTopUI::Active(SeasonSeriesResultBoxUI::title);
        MainTopUI::HideBackButton();
        if (state() == ProgressState::End || state() == ProgressState::EndToMain) return AskForAnother();
        MyClubSeasonEndResultBoxUI::Open({.onRestartSeason = Bind(this, [] { End(ProgressState::End); }),
                                          .onNoStartSeason = Bind(this, [] { End(ProgressState::EndToMain); })});
    }

    // Should he leave without an answer, the next load ends the season.
    void Exit() override {
        MainUI::InactiveUI(UI::MyClubSeasonEndResultBoxUI);
        MainTopUI::Hide();
        ForgetSeason();
    }

    void OnEnded() {
        if (state() == ProgressState::End || state() == ProgressState::EndToMain) GoOn(state() == ProgressState::End);
    }

private:
    static ProgressState& state() { return scheduleMgr().scheduleInfo.progressState; }

    static void End(ProgressState then) {
        state() = then;
        Net::GProtocol::OnSend_R_SEASON_END();
    }

    // It has ended already, and with it all that the summary would show.
    void AskForAnother() {
        MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                            .msg = Manage::Utility::GetString(Texts::askToStartAnother),
                            .onMessage = Bind(this, [this](MsgID answer) { GoOn(answer == MsgID::Ok); }),
                            .title = Manage::Utility::GetString(MyClubSeasonEndResultBoxUI::title)});
    }

    void GoOn(bool isRestart) { scene.ChangeSubScene(isRestart ? Type::SeasonStart : Type::MainMenu); }
};
SUB_SCENE(SeasonResult, MyClubSeasonResultScene)

RECEIVE(A_SEASON_END) {
    MyClubSeasonEndData ended;
    auto result = Net::GProtocol::OnRecv_A_SEASON_END(packet, ended);
    if (!result.isOK()) {
        Leave();
        return MyClubSceneProtocol::OrTellFailure(result);
    }
    MyClub::Utility::seasonMgr().CleanUp();
    PlayMissionPresenter::ResetMissions(Mission::Play::ContentsType::MyClubSeason);  // for a game that never came
    if (auto summary = MyClubScene::Current<MyClubSeasonResultScene>())
        summary->OnEnded();
    else if (auto club = AppScene::scene<MyClubScene>())
        club->ChangeSubScene(MyClubSubScene::Type::SeasonResult);
    return result;
}
