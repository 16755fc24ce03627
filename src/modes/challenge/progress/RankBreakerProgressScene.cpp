#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "club/lineup/LineupView.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/ChallengeUtility.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/AppString.h"
#include "modes/challenge/progress/RankBreakerProgressSceneUI.h"
#include "modes/challenge/rewards/RankBreakerBreakerRewardBoxUI.h"
#include "modes/challenge/rewards/RankBreakerDayRewardBoxUI.h"
#include "modes/challenge/rewards/RankBreakerRankerRewardBoxUI.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "modes/challenge/weeks/RankersTeam.h"
#include "net/Request.h"
#include "protocol/challenge/Challenge.h"
#include "protocol/packets/ChallengePackets.h"
#include "texts/AppStringTBL.h"
#include "texts/ChallengeMatch.h"
#include "texts/ChallengeWeeks.h"
#include "texts/Ladders.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(ChallengeScene)

using namespace Net::GProtocol;
using Manage::Utility::GetStringFormat;

namespace {
// Where the challenge is at home: this week's rankers, and the way into a match against one of them.
class RankBreakerProgressScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void OnMade() override;
    void Enter() override;
    bool Refresh(RefreshID eID) override;

private:
    using UIType = ChallengeSceneUI::UIType;

    void RefreshSubScene();
    void ShowWeek();
    void RefreshRankList();
    void RefreshDayReward();
    void GiveUp();

    void OnChangeMission(int index);
    void OnStartChallenge(int rankerUID);
    void OfferToPlayOn();
    void OfferToGiveUp();
    void OfferToStart(int rankerUID);
    void OnViewRankerLineup(int rankerUID);
    void OnViewRankerReward();
    void OnViewBreakerReward();
    void OnClickRanking(int rankerUID, bool isTopRank);

    Ref<RankBreakerProgressSceneUI> subSceneUI;
    int selRankerUID = 0;  // the one in front
};

SUB_SCENE(RankBreakerProgress, RankBreakerProgressScene)

// The box about a match that the player has left.
void AskAboutOpenMatch(const std::string& question, Action<> onOk) {
    MessageBoxUI::Ask(question, std::move(onOk),
                      GetStringFormat(Texts::nameOfLadder, AppString::GetString(Texts::askRankChallenge)));
}
}  // namespace

void RankBreakerProgressScene::OnMade() {
    Follow(this, &RankBreakerProgressScene::ShowWeek, ChallengeManager::changed);
    Follow(
        this, [this] { subSceneUI->SetCount(weeks()); }, UserInfo::changed);
}

void RankBreakerProgressScene::Enter() {
    MainTopUI::Active(Texts::titleRankChallenge);
    subSceneUI = sceneUI().ActiveUI<RankBreakerProgressSceneUI>(UIType::RankBreakerProgress, false);
    subSceneUI->onStartChallenge = Bind(this, &RankBreakerProgressScene::OnStartChallenge);
    subSceneUI->onViewRankerLineup = Bind(this, &RankBreakerProgressScene::OnViewRankerLineup);
    subSceneUI->onChangeMission = Bind(this, &RankBreakerProgressScene::OnChangeMission);
    subSceneUI->onViewRankerReward = Bind(this, &RankBreakerProgressScene::OnViewRankerReward);
    subSceneUI->onViewBreakerReward = Bind(this, &RankBreakerProgressScene::OnViewBreakerReward);
    subSceneUI->onDayOver = [] { OnSend_R_RANKBREAKER_LIST(); };
    weeks().dayRewards.clear();
    OnSend_R_RANKBREAKER_LIST();
}

bool RankBreakerProgressScene::Refresh(RefreshID eID) {
    switch (eID) {
        case RefreshID::RankBreaker_SubScene: RefreshSubScene(); return true;
        case RefreshID::RankBreaker_DayReward: RefreshDayReward(); return true;
        default: return false;
    }
}

// The week was told: it is seen from now on, with today's ranker in front.
void RankBreakerProgressScene::RefreshSubScene() {
    subSceneUI->SetActive(true);
    selRankerUID = 0;
}

void RankBreakerProgressScene::ShowWeek() {
    if (subSceneUI->isActive()) subSceneUI->Apply(weeks(), selRankerUID);
}

void RankBreakerProgressScene::OnChangeMission(int index) {
    const auto& rankers = weeks().season.lstRanker;
    if (size_t(index) >= rankers.size()) return;
    const auto& inFront = rankers[size_t(index)];
    selRankerUID = inFront->uID;
    subSceneUI->RefreshMission(weeks(), *inFront);
}

void RankBreakerProgressScene::OnStartChallenge(int rankerUID) {
    const auto& challenge = weeks();
    if (challenge.matchRankerUID > 0)
        challenge.matchRankerUID == rankerUID ? OfferToPlayOn() : OfferToGiveUp();
    else if (challenge.freeCount < 1 && challenge.ticketCount() < 1)
        Shop::Utility::Enter(+ShopIntro::MainTop);
    else
        OfferToStart(rankerUID);
}

void RankBreakerProgressScene::OfferToPlayOn() {
    AskAboutOpenMatch(GetStringFormat(Texts::askToPlayOn, AppString::GetString(Texts::askRankChallenge)),
                      Bind(this, [this] {
                          const int rankerUID = weeks().matchRankerUID;
                          weeks().SetSelectRanker(weeks().season.GetRanker(rankerUID));
                          OnSend_R_RANKBREAKER_CONTINUE(rankerUID);
                      }));
}

void RankBreakerProgressScene::OfferToGiveUp() {
    auto ranker = weeks().season.GetRanker(weeks().matchRankerUID);
    const std::string day = ranker ? AppString::GetString(Challenge::GetWeekDayFullNameID(ranker->weekDay)) : "";
    AskAboutOpenMatch(GetStringFormat(Texts::askToGiveUpRankersGame, day),
                      Bind(this, &RankBreakerProgressScene::GiveUp));
}

void RankBreakerProgressScene::OfferToStart(int rankerUID) {
    std::string question =
        AppString::GetString(weeks().freeCount > 0 ? Texts::askToPlayRankerFree : Texts::askToPlayRankerForTicket);
    if (rankerUID != weeks().todayRankerUID()) question += "\n" + AppString::GetString(Texts::onlyTodaysRankerCounts);
    MessageBoxUI::Ask(question, Bind(this, [this, rankerUID] {
                          auto ticket = weeks().ticketItem();
                          weeks().SetSelectRanker(weeks().season.GetRanker(rankerUID));
                          OnSend_R_RANKBREAKER_START(rankerUID, ticket ? ticket->itemUID : 0);
                      }));
}

void RankBreakerProgressScene::GiveUp() {
    Net::Ask<Net::A_RANKBREAKER_CLEAR>(this, Net::R_RANKBREAKER_CLEAR(), [](auto&) {
        MessageBoxUI::Open(
            {.msg = AppString::GetString(Texts::rankersGameGivenUp), .title = AppString::GetString(Texts::notice)});
    });
}

void RankBreakerProgressScene::OnViewRankerLineup(int rankerUID) {
    if (auto ranker = weeks().season.GetRanker(rankerUID)) Challenge::ViewTeam(rankerUID, ranker->rosterUID);
}

void RankBreakerProgressScene::OnViewRankerReward() {
    if (auto mission = weeks().season.GetMission(selRankerUID))
        sceneUI().ActiveUI<RankBreakerRankerRewardBoxUI>(UIType::RankBreakerRankerReward)->Apply(*mission);
}

void RankBreakerProgressScene::OnViewBreakerReward() {
    auto mission = weeks().season.GetMission(selRankerUID);
    if (!mission) return;
    if (selRankerUID == weeks().todayRankerUID()) mission->ClearRankers();  // they change all day long
    auto box = sceneUI().ActiveUI<RankBreakerBreakerRewardBoxUI>(UIType::RankBreakerBreakerReward);
    box->onClickLineup = MyClub::ViewLineup;
    box->onClickRanking = Bind(this, &RankBreakerProgressScene::OnClickRanking);
    box->Apply(mission);
}

void RankBreakerProgressScene::OnClickRanking(int rankerUID, bool isTopRank) {
    if (weeks().CheckMissionRanking(rankerUID, isTopRank))
        RefreshRankList();
    else
        Net::Ask<Net::A_RANKBREAKER_RANKINGLIST>(this, Net::R_RANKBREAKER_RANKINGLIST{rankerUID, isTopRank},
                                                 [this](auto&) { RefreshRankList(); });
}

void RankBreakerProgressScene::RefreshRankList() {
    sceneUI().ActiveUI<RankBreakerBreakerRewardBoxUI>(UIType::RankBreakerBreakerReward)->Refresh();
}

// One after another: the next one is shown once this one is closed.
void RankBreakerProgressScene::RefreshDayReward() {
    auto shown = sceneUI().At(+UIType::RankBreakerDayReward);
    if (shown && shown->isActive()) return;
    auto day = weeks().TakeDayReward();
    if (!day) return;
    auto box = sceneUI().ActiveUI<RankBreakerDayRewardBoxUI>(UIType::RankBreakerDayReward);
    box->onClickClose = Bind(this, &RankBreakerProgressScene::RefreshDayReward);
    box->Apply(*day);
}
