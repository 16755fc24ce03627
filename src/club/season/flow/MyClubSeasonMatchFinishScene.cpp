#include "club/scene/MyClubScene.h"
#include "club/season/flow/MyClubSeasonLoadingUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/AppString.h"
#include "protocol/season/AllStarGame.h"
#include "protocol/season/PostSeason.h"
#include "protocol/season/SeasonMatch.h"
#include "runtime/base/Log.h"
#include "texts/SeasonHub.h"
#include "texts/TranslatedString.h"
#include "ui/boxes/MessageBoxUI.h"

using MyClub::Utility::scheduleMgr;

// The player's game is over: the other clubs play theirs, and the round is reported.
class MyClubSeasonMatchFinishScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    bool Back() override { return true; }

private:
    static bool FinishRound();
    static Net::Result Report();
};

SUB_SCENE(SeasonMatchFinish, MyClubSeasonMatchFinishScene)

// The service still has the game when this fails, so that it is taken up again.
void MyClubSeasonMatchFinishScene::Enter() {
    MyClubSubScene::Enter();
    const int round = scheduleMgr().roundNumber();
    const int text = scheduleMgr().isPlayAllStar() ? Texts::allStarsLeave : Texts::othersPlayGame;
    MyClubSeasonLoadingUI::Open(sceneUI())->SetMessage(Format(AppString::GetString(text), round));
    if (FinishRound()) return;
    Log::Error(Format("round {0} of the season can't be finished", round));
    MessageBoxUI::Open(MsgType::Ok, Texts::gamesCannotBeFinished);
    MyClub::Season::Reload();
}

bool MyClubSeasonMatchFinishScene::FinishRound() {
    auto& league = scheduleMgr();
    return league.GetUserMatchPlay() && league.ApplyRoundFinish(true) && Report().isOK();
}

Net::Result MyClubSeasonMatchFinishScene::Report() {
    using namespace Net::GProtocol;
    auto& league = scheduleMgr();
    if (league.isPlayAllStar()) return OnSend_R_SEASON_ALLSTAR_END();
    return league.scheduleInfo.isPennantRace() ? OnSend_R_SEASON_MATCH_END() : OnSend_R_SEASON_POSTSEASON_MATCH_END();
}
