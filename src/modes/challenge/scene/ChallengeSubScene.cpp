#include "modes/challenge/scene/ChallengeSubScene.h"

#include "modes/challenge/ChallengeManager.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "ui/MainUI.h"

namespace {
auto& ChallengeSceneMakers() {
    static std::map<ChallengeSubScene::Type, ChallengeSubScene::Maker> makers;
    return makers;
}
}  // namespace

bool ChallengeSubScene::Register(Type type, Maker make) {
    if (!ChallengeSceneMakers().emplace(type, make).second)
        throw Error(std::string(NameOf(type)) + " has two sub-scenes");
    return true;
}

std::shared_ptr<ChallengeSubScene> ChallengeSubScene::Make(ChallengeScene& scene, Type type) {
    auto maker = ChallengeSceneMakers().find(type);
    return maker == ChallengeSceneMakers().end() ? nullptr : maker->second(scene);
}

void ChallengeSubScene::Exit() { MainUI::ShutsUIs(); }

ChallengeSceneUI& ChallengeSubScene::sceneUI() const { return *scene.sceneUI; }
Challenge::RankBreaker& ChallengeSubScene::rankBreaker() { return ChallengeManager::Inst().rankBreaker; }
