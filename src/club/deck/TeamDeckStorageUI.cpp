/*
 * Fills a scrolling list with one row per deck up to the storage's maxCount(), each row showing
 * the name of the item at its index.
 */
#include "club/deck/TeamDeckStorageUI.h"

#include "facts/club/BuffManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TeamDeckStorageItemUI)
COMPONENT(TeamDeckStorageUI)

void TeamDeckStorageUI::Apply(const TeamDeckStorage& storage) {
    poolUI->ShowList<TeamDeckStorageItemUI>(storage.maxCount(), [&storage](TeamDeckStorageItemUI& row, int index) {
        UIUtil::SetText(row.text_Name, storage.items[size_t(index)].name());
    });
}
