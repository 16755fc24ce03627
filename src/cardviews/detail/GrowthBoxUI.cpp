#include "cardviews/detail/GrowthBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

OTHER_POPUPS(PlayerDetailTrainingBoxUI, PlayerDetailUpgradeBoxUI, PlayerTrainingResultEffectBoxUI,
             PlayerTrainingResetResultBoxUI, MyClubPromoteSkillLevelUpBoxUI, MyClubPromoteTrainingExpBoxUI)

COMPONENT(GrowthBoxUI)

bool GrowthBoxUI::IsAnyOpen() {
    const Popup* const boxes[] = {&UI::MyClubPromoteTrainingExpBoxUI,  &UI::PlayerDetailTrainingBoxUI,
                                  &UI::PlayerDetailUpgradeBoxUI,       &UI::PlayerTrainingResultEffectBoxUI,
                                  &UI::PlayerTrainingResetResultBoxUI, &UI::MyClubPromoteSkillLevelUpBoxUI};
    return std::ranges::any_of(boxes, [](auto* box) { return MainUI::IsActiveUI(*box); });
}

void GrowthBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    OnClose();
}
