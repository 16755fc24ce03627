#include "club/lineup/LineupView.h"
#include "facts/challenge/ChallengeManager.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "modes/challenge/weeks/RankBreakerInvitingSceneUI.h"
#include "protocol/challenge/Challenge.h"
#include "runtime/base/Clock.h"
#include "texts/ChallengeWeeks.h"
#include "ui/topbar/MainTopUI.h"

using namespace Net::GProtocol;

namespace {
class RankBreakerInvitingScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void OnMade() override;
    void Enter() override;
    void Execute() override;

private:
    void AskForToday();
    void OnViewThisWeekRankerLineup(int rankerUID);

    Ref<RankBreakerInvitingSceneUI> subSceneUI;
    DateTime tomorrow;  // when it must ask again
};

SUB_SCENE(RankBreakerInviting, RankBreakerInvitingScene)
}  // namespace

void RankBreakerInvitingScene::OnMade() {
    Follow(
        this, [this] { subSceneUI->Apply(weeks()); }, ChallengeManager::changed);
}

void RankBreakerInvitingScene::Enter() {
    MainTopUI::Active(Texts::invitedRankers);
    subSceneUI = sceneUI().ActiveUI<RankBreakerInvitingSceneUI>(ChallengeSceneUI::UIType::RankBreakerInviting);
    subSceneUI->onViewThisWeekRankerLineup = Bind(this, &RankBreakerInvitingScene::OnViewThisWeekRankerLineup);
    subSceneUI->onViewNextWeekRankerLineup = MyClub::ViewLineup;
    AskForToday();
}

void RankBreakerInvitingScene::Execute() {
    if (Clock::Now() >= tomorrow) AskForToday();
}

void RankBreakerInvitingScene::AskForToday() {
    tomorrow = Clock::Now().date() + TimeSpan::Of(24, 0, 1);  // the service has seen midnight too by then
    OnSend_R_RANKBREAKER_INVITE();
}

void RankBreakerInvitingScene::OnViewThisWeekRankerLineup(int rankerUID) {
    if (auto ranker = weeks().invite.thisSeason.GetRanker(rankerUID))
        OnSend_R_RANKBREAKER_ROSTERINFO(rankerUID, ranker->rosterUID);
}
