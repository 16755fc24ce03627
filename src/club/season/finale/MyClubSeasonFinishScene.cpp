#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/season/finale/SeasonFinaleScene.h"
#include "club/season/flow/MyClubSeasonLoadingUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/timers/ExpireTimer.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/season/PostSeason.h"
#include "texts/TranslatedString.h"

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

// The club has played its last game. The others play what is left of the post-season.
class MyClubSeasonFinishScene : public SeasonFinaleScene {
public:
    using SeasonFinaleScene::SeasonFinaleScene;

    void Enter() override {
        MyClubSubScene::Enter();
        loadingUI = MyClubSeasonLoadingUI::Open(sceneUI());
        loadingUI->SetMessage(Texts::postSeasonIsPlayed);
        isStart = false;
        startTimer.Active(1);
    }

    void Execute() override {
        if (isStart || !startTimer.isExpire()) return;
        isStart = true;
        const ScheduleInfo& info = scheduleMgr().scheduleInfo;
        if (IsPostSeason(info.seriesType) || info.seriesType == SeriesType::SeriesResult)
            OnFinishPostSeason();
        else if (info.seriesType == SeriesType::SeasonResult)
            scene.ChangeSubScene(info.isHasPostSeason ? Type::SeasonSeriesResult : Type::SeasonResult);
    }

    void Exit() override {
        if (loadingUI) loadingUI->Exit();
    }

private:
    void OnFinishPostSeason() {
        ScheduleManager& league = scheduleMgr();
        if (!league.postSeason.isValid()) league.SeedByStandings();
        for (int stage = +SeriesType::PostSeason_C; IsPostSeason(SeriesType(stage)); ++stage)
            league.PlayOutSeries(SeriesType(stage));
        if (auto champion =
                league.teamMgr.FindTeam(league.postSeason.GetTeamIDByResult(SeriesType::PostSeason_S, 1, true)))
            league.playerAwardMgr().ApplyFinalSeriesMVP(*champion);
        league.Reset(SeriesType::SeriesResult, 0, MatchState::Waiting);
        if (!Net::GProtocol::OnSend_R_SEASON_POSTSEASON_REWARD().isOK()) Leave();
    }

    Ref<MyClubSeasonLoadingUI> loadingUI;
    ExpireTimer startTimer;
    bool isStart = false;
};
SUB_SCENE(SeasonFinish, MyClubSeasonFinishScene)

// The loading screen has no way out of its own.
RECEIVE(A_SEASON_POSTSEASON_REWARD) {
    auto result = Net::GProtocol::OnRecv_A_SEASON_POSTSEASON_REWARD(packet);
    if (!result.isOK())
        Leave();
    else if (auto club = AppScene::scene<MyClubScene>())
        club->ChangeSubScene(MyClubSubScene::Type::SeasonSeriesResult);
    return MyClubSceneProtocol::OrTellFailure(result);
}
