#include "club/deck/TeamManageTeamDeckUI.h"

#include "cards/teamdeck/TeamDeckManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(TeamManageTeamDeckUI)

void TeamManageTeamDeckUI::Apply(const TeamDeckManager& decks) {
    constexpr int ownedOfAll = 931017;
    slotGroupUI->Apply(decks.slotGroup, actions);

    const bool hasNews = decks.storage.newItemExists(), isLit = hasNews && !decks.slotGroup.isFull();
    UIUtil::SetText(text_ButtonName, ownedOfAll, decks.storage.groupOwnedCount(), decks.storage.groupMaxCount());
    UIUtil::SetButtonEnabled(button_Shortcut, isLit);
    UIUtil::SetActive(image_Light, isLit);
    UIUtil::SetActive(image_New, hasNews);
}
