#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/season/finale/MyClubSeasonSeriesResultSceneUI.h"
#include "club/season/finale/SeasonFinaleScene.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/season/PostSeason.h"
#include "ui/MainUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(SeasonSeriesResultBoxUI)

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

// How the pennant race has come out, or the post-season.
class MyClubSeasonSeriesResultScene : public SeasonFinaleScene {
public:
    using SeasonFinaleScene::SeasonFinaleScene;

    void Enter() override {
        MyClubSubScene::Enter();
        auto ui =
            sceneUI().ActiveSubSceneUI<MyClubSeasonSeriesResultSceneUI>(MyClubSceneUI::UIType::SeasonSeriesResult);
        ui->onNextSeries = Bind(this, &MyClubSeasonSeriesResultScene::OnNextSeries);
        ui->Apply();
        MainTopUI::DisableHome();
    }

    // A mission may lead him elsewhere. The service is a stage ahead then, and the season must be loaded anew.
    void Exit() override {
        MainUI::InactiveUI(UI::SeasonSeriesResultBoxUI);
        MainTopUI::ShowBackButton();
        if (!isGoingOn) ForgetSeason();
        isGoingOn = false;
    }

private:
    void OnNextSeries() {
        isGoingOn = true;
        ScheduleManager& league = scheduleMgr();
        if (league.seriesType() == SeriesType::PennantResult) {
            NextRound next = league.OnNextRound(true);
            if (next == NextRound::GoToPostSeason) league.teamMgr.ResetStamina();
            scene.ChangeSeasonScene(next);
        } else if (league.seriesType() == SeriesType::SeriesResult) {
            league.scheduleInfo.progressState = ProgressState::Result;
            league.Reset(SeriesType::SeasonResult, 0, MatchState::Waiting);
            scene.ChangeSubScene(Type::SeasonResult);
        } else if (league.seriesType() == SeriesType::SeasonResult) {
            league.scheduleInfo.progressState = ProgressState::End;
            Net::GProtocol::OnSend_R_SEASON_END();
        }
    }

    bool isGoingOn = false;
};
SUB_SCENE(SeasonSeriesResult, MyClubSeasonSeriesResultScene)

RECEIVE(A_SEASON_REWARD) {
    auto result = Net::GProtocol::OnRecv_A_SEASON_REWARD(packet);
    if (auto club = AppScene::scene<MyClubScene>(); club && result.isOK())
        club->ChangeSubScene(MyClubSubScene::Type::SeasonSeriesResult, true);
    return MyClubSceneProtocol::OrTellFailure(result);
}
