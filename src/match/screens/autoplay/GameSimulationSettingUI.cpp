#include "match/screens/autoplay/GameSimulationSettingUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/MatchMenu.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitChoiceUI.h"

COMPONENT(GameSimulationSettingUI)

// The final score takes its place.
bool GameSimulationSettingUI::IsShownIn(State state) const {
    return Match::Instance::gameMgr->isSimulationGame() && !Match::IsDecided(state);
}

void GameSimulationSettingUI::Init() {
    for (int speed = 0; auto& button : speedButtons) {
        button->SetName(Texts::normalSpeed + speed);
        button->onChosen = Bind(this, [this, speed] { OnChooseSpeed(speed); });
        ++speed;
    }
    ApplySpeed();
}

void GameSimulationSettingUI::ApplySpeed() const {
    for (int speed = 0; auto& button : speedButtons) button->Set(speed++ == +GameSetting::simulSpeedType);
}

void GameSimulationSettingUI::OnPressDown() {
    AppSound::PlayUISound(UIEffectSound::Select);
    txt_detail->SetColorOption(ColorUnit::State::Custom0);
    onDetail(true);
}

void GameSimulationSettingUI::OnPressUp() {
    if (txt_detail) txt_detail->SetColorOption(ColorUnit::State::Normal);
    onDetail(false);
}

void GameSimulationSettingUI::OnChooseSpeed(int speed) {
    GameSetting::UpdateSetting(SettingType::SimulationSpeedType, speed);
    ApplySpeed();
}
