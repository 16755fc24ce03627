#include <map>

#include "modes/challenge/scene/ChallengeScene.h"
#include "modes/challenge/weeks/RankBreakerHistorySceneUI.h"
#include "net/Request.h"
#include "texts/ChallengeWeeks.h"
#include "ui/topbar/MainTopUI.h"

namespace {
class RankBreakerHistoryScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void Enter() override;

private:
    void AskForPage(int page);
    void Add(PastWeek::Page page);
    void ShowSeason();
    void OnChangeSeason(int step);
    int lastSeason() const { return past.empty() ? 0 : past.rbegin()->first; }

    Ref<RankBreakerHistorySceneUI> subSceneUI;
    std::map<int, PastWeek> past;  // by their numbers
    int lastPage = 0;              // that came
    int selSeasonNo = 0;
};

SUB_SCENE(RankBreakerHistory, RankBreakerHistoryScene)
}  // namespace

void RankBreakerHistoryScene::Enter() {
    MainTopUI::Active(Texts::titlePastWeeks);
    subSceneUI = sceneUI().ActiveUI<RankBreakerHistorySceneUI>(ChallengeSceneUI::UIType::RankBreakerHistory);
    subSceneUI->onChangeSeason = Bind(this, &RankBreakerHistoryScene::OnChangeSeason);
    past.clear();
    AskForPage(0);
}

// Weeks come in pages, the newest first.
void RankBreakerHistoryScene::AskForPage(int number) {
    Net::Ask<PastWeek::Page>(this, Net::R_RANKBREAKER_HISTORY{number}, [this](auto& page) {
        const bool isFirst = past.empty();
        Add(page);
        if (isFirst) {
            selSeasonNo = lastSeason();
            subSceneUI->Apply(page.topRankers);
        }
        ShowSeason();
    });
}

void RankBreakerHistoryScene::Add(PastWeek::Page page) {
    std::ranges::stable_sort(page.rankers, {}, &PastWeek::Page::Ranker::weekDay);
    lastPage = page.page;
    for (auto& season : page.seasons) past[season.seasonNo] = {season, {}};
    for (auto& ranker : page.rankers)
        if (auto week = past.find(ranker.seasonNo); week != past.end()) week->second.rankers.push_back(ranker);
}

void RankBreakerHistoryScene::ShowSeason() {
    const auto week = past.find(selSeasonNo);
    subSceneUI->Apply(week != past.end() ? &week->second : nullptr, selSeasonNo, lastSeason());
}

void RankBreakerHistoryScene::OnChangeSeason(int step) {
    selSeasonNo = std::clamp(selSeasonNo + step, 1, std::max(lastSeason(), 1));
    if (past.contains(selSeasonNo))
        ShowSeason();
    else
        AskForPage(lastPage + 1);
}
