#include "startup/minigames/LoginSceneMiniGameUI.h"

#include "foundation/resources/AssetManager.h"
#include "match/tutorial/GuideTables.h"
#include "match/tutorial/TutorialGuideUI.h"
#include "runtime/base/Random.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "startup/login/LoginMessages.h"
#include "startup/minigames/MiniGameTables.h"
#include "texts/AppStringTBL.h"
#include "ui/UIUtil.h"

COMPONENT(LoginSceneMiniGameUI)

// The texts of its pages are built in, like its own table.
void LoginSceneMiniGameUI::Apply() {
    if (TutorialGuidStringTBL::GetDatas().empty()) TutorialGuidStringTBL::Inst().Initialize();
    for (int page = 0; auto& texts : go_Scenarios) texts->Get<TutorialGuideStepUI>()->Apply(page++);
    SetActiveOpen(true);
    curScenario = MiniGameScenarioTBL::Inst().firstScenario;
    Refresh();
}

void LoginSceneMiniGameUI::OnClickNext() {
    Advance();
    Refresh();
}

void LoginSceneMiniGameUI::OnClickClose() {
    LoginMessages::Ask(Texts::putGuideAway, Bind(this, [this] { SetActiveOpen(false); }));
}

void LoginSceneMiniGameUI::SetActiveOpen(bool isOpen) {
    UIUtil::SetActive(go_Open, isOpen);
    UIUtil::SetActive(go_Closed, !isOpen);
}

void LoginSceneMiniGameUI::Advance() {
    auto& table = MiniGameScenarioTBL::Inst();
    curScenario = curScenario < table.maxScenario ? curScenario + 1 : table.firstScenario;
}

// Pages without a picture, or for other controls, are passed over, once round at the most.
void LoginSceneMiniGameUI::Refresh() {
    auto& table = MiniGameScenarioTBL::Inst();
    for (int left = table.maxScenario - table.firstScenario; left >= 0 && !Show(); --left) Advance();
}

bool LoginSceneMiniGameUI::Show() {
    auto data = MiniGameScenarioTBL::GetData(curScenario);
    if (!data || !data->rangeIndex() || !GuidePages::IsTrue(curScenario - 1)) return false;
    auto& name = data->scenarioName[size_t(Random::Stream("login").Int(0, data->rangeIndex()))];
    auto picture = AssetManager::LoadAssetRes<Sprite>("MiniGame", name);
    if (!picture) return false;
    UIUtil::SetImage(sprite_Scenario, picture);
    UIUtil::SetText(label_Desc, data->descID);
    if (size_t mark = size_t(curScenario - 1); mark < go_Scenarios.size())
        for (size_t i = 0; i < go_Scenarios.size(); ++i) UIUtil::SetActive(go_Scenarios[i], i == mark);
    return true;
}
