#include "startup/minigames/LoginSceneMiniGameUI.h"

#include "runtime/base/Random.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "startup/AssetManager.h"
#include "startup/minigames/MiniGameTables.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(LoginSceneMiniGameUI)

void LoginSceneMiniGameUI::Init() {
    if (MiniGameScenarioTBL::GetDatas().empty()) MiniGameScenarioTBL::Inst().Initialize();
    if (frameUI) frameUI->Init();
    curScenario = -1;
    OnClickNext();
}

// Pages without a picture are passed over.
void LoginSceneMiniGameUI::OnClickNext() {
    int pages = int(MiniGameScenarioTBL::GetDatas().size());
    for (int tries = 0; tries < pages; ++tries) {
        curScenario = (curScenario + 1) % pages;
        if (Show(curScenario)) return;
    }
}

bool LoginSceneMiniGameUI::Show(int page) {
    auto& data = MiniGameScenarioTBL::GetDatas()[size_t(page)];
    std::vector<std::string> names;
    for (auto& name : data.scenarioName)
        if (!name.empty() && name != "-") names.push_back(name);
    if (names.empty()) return false;
    auto picture =
        AssetManager::LoadAssetRes<Sprite>("BG", names[size_t(Random::Stream("login").Int(0, int(names.size())))]);
    if (!picture) return false;
    UIUtil::SetImage(sprite_Scenario, picture);
    UIUtil::SetText(label_Desc, data.descID);
    return true;
}
