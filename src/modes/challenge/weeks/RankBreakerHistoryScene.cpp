#include "facts/challenge/ChallengeManager.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "modes/challenge/weeks/RankBreakerHistorySceneUI.h"
#include "protocol/challenge/Challenge.h"
#include "texts/ChallengeWeeks.h"
#include "ui/topbar/MainTopUI.h"

using namespace Net::GProtocol;

namespace {
class RankBreakerHistoryScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void OnMade() override;
    void Enter() override;

private:
    void ShowWeeks();
    void ShowSeason();
    void OnChangeSeason(int step);
    static int lastSeason();

    Ref<RankBreakerHistorySceneUI> subSceneUI;
    int selSeasonNo = 0;
};

SUB_SCENE(RankBreakerHistory, RankBreakerHistoryScene)
}  // namespace

void RankBreakerHistoryScene::OnMade() { Follow(this, &RankBreakerHistoryScene::ShowWeeks, ChallengeManager::changed); }

void RankBreakerHistoryScene::Enter() {
    MainTopUI::Active(Texts::titlePastWeeks);
    subSceneUI = sceneUI().ActiveUI<RankBreakerHistorySceneUI>(ChallengeSceneUI::UIType::RankBreakerHistory);
    subSceneUI->onChangeSeason = Bind(this, &RankBreakerHistoryScene::OnChangeSeason);
    selSeasonNo = 0;
    weeks().history.Reset();
    weeks().topRankers.clear();
    OnSend_R_RANKBREAKER_HISTORY(0);
}

void RankBreakerHistoryScene::ShowWeeks() {
    if (!selSeasonNo) selSeasonNo = lastSeason();
    subSceneUI->Apply(weeks().topRankers);
    ShowSeason();
}

int RankBreakerHistoryScene::lastSeason() {
    const auto& past = weeks().history.lstSeason;
    return past.empty() ? 0 : past.back()->no;
}

void RankBreakerHistoryScene::ShowSeason() {
    subSceneUI->Apply(weeks().history.GetSeason(selSeasonNo), selSeasonNo, lastSeason());
}

// Weeks come in pages, the newest first.
void RankBreakerHistoryScene::OnChangeSeason(int step) {
    const auto& history = weeks().history;
    selSeasonNo = std::clamp(selSeasonNo + step, 1, std::max(lastSeason(), 1));
    if (history.GetSeason(selSeasonNo))
        ShowSeason();
    else
        OnSend_R_RANKBREAKER_HISTORY(history.pageIdx + 1);
}
