#include "lobby/options/OptionAlramUI.h"

#include "foundation/settings/GameSetting.h"
#include "lobby/options/OptionSelectUI.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/object/Reflect.h"

COMPONENT(OptionAlramUI)

void OptionAlramUI::Refresh() { uiNightPush->SetInteractable(GameSetting::IsPushAll); }

// Who wants to hear nothing by day sleeps at night.
void OptionAlramUI::OnAllPush(bool isOn) {
    TPSDK::AgreePushNotification(isOn);
    uiNightPush->SetInteractable(isOn);
    uiNightPush->Keep(isOn);
    OnNightPush(isOn);
}

void OptionAlramUI::OnNightPush(bool isOn) { TPSDK::AgreeNightPushNotification(isOn); }

void OptionAlramUI::OnAllGame(bool isOn) {
    if (!isOn) return;
    for (auto& row : uiGames) row->OnSelect(true);
}
