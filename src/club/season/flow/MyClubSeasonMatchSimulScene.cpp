#include "club/scene/MyClubScene.h"
#include "club/season/flow/MyClubSeasonLoadingUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/AppString.h"
#include "protocol/season/PostSeason.h"
#include "runtime/base/Log.h"
#include "texts/SeasonHub.h"
#include "ui/boxes/MessageBoxUI.h"

using MyClub::Season::SeriesType;
using MyClub::Utility::scheduleMgr;

// A series without the player's club is played out and reported.
class MyClubSeasonMatchSimulScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    bool Back() override { return true; }

private:
    static bool OnFinishPostSeasonSeries(SeriesType stage);
};

SUB_SCENE(SeasonMatchSimul, MyClubSeasonMatchSimulScene)

void MyClubSeasonMatchSimulScene::Enter() {
    MyClubSubScene::Enter();
    const SeriesType stage = scheduleMgr().seriesType();
    MyClubSeasonLoadingUI::Open(sceneUI())->SetMessage(
        Format(AppString::GetString(Texts::otherClubsPlay), MyClub::Utility::GetSeriesName(+stage)));
    if (OnFinishPostSeasonSeries(stage)) return;
    Log::Error(Format("the series {0} can't be played out", NameOf(stage)));
    MessageBoxUI::Open(MsgType::Ok, Texts::gamesCannotBeFinished);
    MyClub::Season::Leave();
}

bool MyClubSeasonMatchSimulScene::OnFinishPostSeasonSeries(SeriesType stage) {
    auto& league = scheduleMgr();
    const int firstRound = league.roundNumber();
    return league.postSeason.isValid() && !league.postSeason.IsSeriesEnding(stage) && league.PlayOutSeries(stage) &&
           Net::GProtocol::OnSend_R_SEASON_POSTSEASON_SIMULATION(stage, firstRound).isOK();
}
