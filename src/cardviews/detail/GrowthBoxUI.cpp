#include "cardviews/detail/GrowthBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(GrowthBoxUI)

bool GrowthBoxUI::IsAnyOpen() {
    constexpr UI boxes[] = {UI::MyClubPromoteTrainingExpBoxUI,  UI::PlayerDetailTrainingBoxUI,
                            UI::PlayerDetailUpgradeBoxUI,       UI::PlayerTrainingResultEffectBoxUI,
                            UI::PlayerTrainingResetResultBoxUI, UI::MyClubPromoteSkillLevelUpBoxUI};
    return std::ranges::any_of(boxes, MainUI::IsActiveUI);
}

bool GrowthBoxUI::Shuts() {
    OnClickClose();
    return true;
}

void GrowthBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    OnClose();
}
