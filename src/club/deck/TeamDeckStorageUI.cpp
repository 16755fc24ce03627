#include "club/deck/TeamDeckStorageUI.h"

#include "facts/club/BuffManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TeamDeckStorageItemUI)
COMPONENT(TeamDeckStorageUI)

static const bool deckListIsShown = ClubGallery::Add("DeckList", [](const Ref<SceneObject>& stage) {
    BuffManager::Decks().Update();
    UIBase::MakeUI<TeamDeckStorageUI>(stage, UIResc("TeamDeck", "TeamDeckStorageUI"))
        ->Apply(BuffManager::Decks().storage);
});

void TeamDeckStorageUI::Apply(const TeamDeckStorage& storage) {
    poolUI->ShowList<TeamDeckStorageItemUI>(storage.maxCount(), [&storage](TeamDeckStorageItemUI& row, int index) {
        UIUtil::SetText(row.text_Name, storage.items[size_t(index)].name());
    });
}
