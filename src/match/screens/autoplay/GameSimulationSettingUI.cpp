#include "match/screens/autoplay/GameSimulationSettingUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(GameSimulationSettingUI)

bool GameSimulationSettingUI::IsShownIn(State) const { return Match::Instance::gameMgr->isSimulationGame(); }

void GameSimulationSettingUI::ApplySpeed() const {
    constexpr int slowestIcon = 12;
    const int speed = +GameSetting::simulSpeedType;
    UIUtil::SetText(txt_speed, Texts::normalSpeed + speed);
    UIUtil::SetImage(img_Icon, UIUtil::GetAtlas("InGame"), Format("ID_ICON_0{0}", slowestIcon + speed));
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

void GameSimulationSettingUI::OnClickSpeed() {
    constexpr int speeds = 3;
    AppSound::PlayUISound(UIEffectSound::Ok);
    GameSetting::UpdateSetting(SettingType::SimulationSpeedType, (+GameSetting::simulSpeedType + 1) % speeds);
    ApplySpeed();
}
