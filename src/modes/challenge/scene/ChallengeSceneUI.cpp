#include "modes/challenge/scene/ChallengeSceneUI.h"

#include "runtime/object/Reflect.h"
#include "texts/ChallengeScene.h"
#include "texts/LobbyPanels.h"
#include "ui/MainUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(ChallengeSceneUI)

namespace {
enum MainTab { challengeTab, othersTab };
constexpr int challengeContents = 40010000, othersContents = 40020000;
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
    NewBases(+UIType::Max);
    auto tab = [this](int title, ChallengeSubSceneType scene, int contents = 0) {
        return TabFrameUI::SubTabUI{.titleStringTID = title,
                                    .index = +scene,
                                    .contentsID = contents,
                                    .onClickIndex = Bind(this, &ChallengeSceneUI::OnClickTab)};
    };
    tabFrameUI->Init();
    tabFrameUI->SetTab(challengeTab, tab(Texts::todaysRanker, RankBreakerProgress, challengeContents));
    tabFrameUI->SetTab(challengeTab, 0, tab(Texts::todaysRanker, RankBreakerProgress));
    tabFrameUI->SetTab(challengeTab, 1, tab(Texts::invited, RankBreakerInviting));
    tabFrameUI->SetTab(challengeTab, 2, tab(Texts::pastWeeks, RankBreakerHistory));
    tabFrameUI->SetTab(othersTab, tab(Texts::otherChallenges, NonScene, othersContents));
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
        tabFrameUI->SelectTab(challengeTab, +scene - +ChallengeSubSceneType::RankBreakerProgress, true);
    onChangeScene = std::move(change);
}

void ChallengeSceneUI::ActiveTab(bool value) { tabFrameUI->SetActive(value); }

void ChallengeSceneUI::OnClickTab(int subScene) {
    onChangeScene(ChallengeSubSceneType(subScene));
    tabFrameUI->Refresh();
}
