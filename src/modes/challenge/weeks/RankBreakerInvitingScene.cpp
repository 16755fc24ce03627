#include "club/lineup/LineupView.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "modes/challenge/weeks/RankBreakerInvitingSceneUI.h"
#include "modes/challenge/weeks/RankersTeam.h"
#include "net/Request.h"
#include "protocol/packets/ChallengePackets.h"
#include "runtime/base/Clock.h"
#include "texts/ChallengeWeeks.h"
#include "ui/topbar/MainTopUI.h"

namespace {
class RankBreakerInvitingScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void Enter() override;
    void Execute() override;

private:
    void AskForToday();

    Ref<RankBreakerInvitingSceneUI> subSceneUI;
    DateTime tomorrow;  // when it must ask again
};

SUB_SCENE(RankBreakerInviting, RankBreakerInvitingScene)
}  // namespace

void RankBreakerInvitingScene::Enter() {
    MainTopUI::Active(Texts::invitedRankers);
    subSceneUI = sceneUI().ActiveUI<RankBreakerInvitingSceneUI>(ChallengeSceneUI::UIType::RankBreakerInviting);
    subSceneUI->onViewThisWeekRankerLineup = Challenge::ViewTeam;
    subSceneUI->onViewNextWeekRankerLineup = MyClub::ViewLineup;
    AskForToday();
}

void RankBreakerInvitingScene::Execute() {
    if (Clock::Now() >= tomorrow) AskForToday();
}

void RankBreakerInvitingScene::AskForToday() {
    tomorrow = Clock::Now().date() + TimeSpan::Of(24, 0, 1);  // the service has seen midnight too by then
    Net::Ask<Net::A_RANKBREAKER_INVITE>(this, Net::R_RANKBREAKER_INVITE(),
                                        [this](auto& invited) { subSceneUI->Apply(invited); });
}
