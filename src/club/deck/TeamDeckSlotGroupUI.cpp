#include "club/deck/TeamDeckSlotGroupUI.h"

#include "facts/decks/TeamDeckSlot.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TeamDeckSlotGroupUI)

void TeamDeckSlotGroupUI::Apply(const TeamDeckSlotGroup& group, const TeamDeck::SlotActions& actions) {
    poolUI->Init();
    poolUI->SetEnable(group.count() >= scrollLeastCount);
    while (slotUIs.size() < group.slots.size()) {
        slotUIs.push_back(poolUI->AddItem<TeamDeckSlotUI>());
        slotUIs.back()->object().name = "Slot" + std::to_string(slotUIs.size());
    }
    for (size_t i = 0; i < group.slots.size(); ++i) slotUIs[i]->Apply(group.slots[i], actions);
}

void TeamDeckSlotGroupUI::OnShortcut() {
    auto free = std::ranges::find_if(slotUIs, [](auto& slotUI) { return slotUI->slot().isFree(); });
    if (free != slotUIs.end()) (*free)->OnClickInteract();
}
