/*
 * Redraws the slot group and its shortcut from the current decks in BuffManager. It keeps no copy
 * of them, so Apply has to run again after a change.
 */
#include "club/deck/TeamManageTeamDeckUI.h"

#include "facts/club/BuffManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TeamDecks.h"
#include "ui/UIUtil.h"

COMPONENT(TeamManageTeamDeckUI)

void TeamManageTeamDeckUI::Apply() {
    const TeamDeckManager& decks = BuffManager::Decks();
    slotGroupUI->Apply(decks.slotGroup, actions);

    // With news but every slot full, the New mark shows while the button stays off.
    const bool hasNews = decks.storage.newItemExists(), isLit = hasNews && !decks.slotGroup.isFull();
    UIUtil::SetText(text_ButtonName, Texts::fulfilledDecksOfAll, decks.storage.groupOwnedCount(),
                    decks.storage.groupMaxCount());
    UIUtil::SetButtonEnabled(button_Shortcut, isLit);
    UIUtil::SetActive(image_Light, isLit);
    UIUtil::SetActive(image_New, hasNews);
}
