#include "modes/challenge/scene/ChallengeSceneUI.h"

#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(ChallengeSceneUI)

namespace {
enum MainTab { rankBreakerTab, othersTab };
constexpr int rankBreakerContents = 40010000, othersContents = 40020000;
}  // namespace

int ChallengeSceneUI::GetPath(UIType type) {
    constexpr int templates[] = {13025, 13001, 13002, 13003, 13004, 13005, 13006, 13007, 13022, 13024};
    static_assert(std::size(templates) == +UIType::Max);
    return size_t(+type) < std::size(templates) ? templates[+type] : 0;
}

Ref<SceneObject> ChallengeSceneUI::ParentOf(UIType type) const {
    constexpr int popupDepth = 920;
    return type < UIType::RankBreakerRankerReward ? rootScene : &MainUI::Layer(popupDepth);
}

void ChallengeSceneUI::Init() {
    using enum ChallengeSubSceneType;
    constexpr int thisWeek = 960002, invitations = 960003, pastWeeks = 960004, others = 960005;
    NewBases(+UIType::Max);
    auto tab = [this](int title, ChallengeSubSceneType scene, int contents = 0) {
        return TabFrameUI::SubTabUI{.titleStringTID = title,
                                    .index = +scene,
                                    .contentsID = contents,
                                    .onClickIndex = Bind(this, &ChallengeSceneUI::OnClickTab)};
    };
    tabFrameUI->Init();
    tabFrameUI->SetTab(rankBreakerTab, tab(thisWeek, RankBreakerProgress, rankBreakerContents));
    tabFrameUI->SetTab(rankBreakerTab, 0, tab(thisWeek, RankBreakerProgress));
    tabFrameUI->SetTab(rankBreakerTab, 1, tab(invitations, RankBreakerInviting));
    tabFrameUI->SetTab(rankBreakerTab, 2, tab(pastWeeks, RankBreakerHistory));
    tabFrameUI->SetTab(othersTab, tab(others, NonScene, othersContents));
    tabFrameUI->Apply();
}

// The player is there already, so nothing else follows.
void ChallengeSceneUI::SelectTab(ChallengeSubSceneType scene) {
    if (scene >= ChallengeSubSceneType::RankBreakerMatchStart) return;
    auto change = std::exchange(onChangeScene, {});
    ActiveTab(true);
    if (scene == ChallengeSubSceneType::NonScene)
        tabFrameUI->SelectTab(othersTab, -1, true);
    else
        tabFrameUI->SelectTab(rankBreakerTab, +scene - +ChallengeSubSceneType::RankBreakerProgress, true);
    onChangeScene = std::move(change);
}

void ChallengeSceneUI::ActiveTab(bool value) { tabFrameUI->SetActive(value); }

void ChallengeSceneUI::OnClickTab(int subScene) {
    onChangeScene(ChallengeSubSceneType(subScene));
    tabFrameUI->Refresh();
}
