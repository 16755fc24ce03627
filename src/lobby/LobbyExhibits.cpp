// What the gallery shows of the lobby.
#include "cards/items/ItemTBL.h"
#include "facts/mail/SpecialMail.h"
#include "facts/shop/ShopKindTBL.h"
#include "facts/shop/ShopTables.h"
#include "lobby/mail/SpecialMailViewBoxUI.h"
#include "lobby/shop/screens/ShopTabItemUI.h"
#include "lobby/spotlight/SpotlightUI.h"
#include "ui/gallery/ClubGallery.h"

namespace {
// The type is a template argument so that each letter becomes a function of its own with the
// signature that ClubGallery::Add is given for the shop tabs as well.
template <Mail::SpecialType type>
void ShowLetter(const Ref<SceneObject>&) {
    SpecialMailViewBoxUI::Open(+type, 0, 471108, {ItemTBL::GetMoneyTID(MoneyType::Cash), 20});
}

void ShowShopTabs(const Ref<SceneObject>& stage) {
    auto grid = UIBase::MakeUI<UIBase>(stage, UIResc("Shop", "ShopTabs"), true, true);
    std::vector<Ref<ShopTabItemUI>> tabs;
    auto add = [&] {
        return tabs.emplace_back(UIBase::MakeUI<ShopTabItemUI>(&grid->object(), UIResc("Shop", "ShopTabItemUI")));
    };
    // The last kind is recognised by its address, which works only while GetDatas hands out the
    // same stored rows on each call.
    for (auto& kind : ShopKindTBL::GetDatas()) add()->Apply(kind, &kind == &ShopKindTBL::GetDatas().back());
    for (auto& category : ShopCategoryTBL::GetDatas()) add()->Apply(category);
    // Runs after all tabs exist, because each callback keeps its own copy of the list. The local
    // vector is gone when the callbacks run later, and a copy made earlier would lack the later
    // tabs.
    for (auto& tab : tabs)
        tab->onSelectTab = [tabs, tab](int) {
            for (auto& each : tabs) each->SetSelect(each == tab);
        };
    // Selects the first tab through its own callback, so there must be at least one.
    tabs[0]->onSelectTab(0);
}

// Initialising this constant is what registers the exhibits. The chain stops at the first Add that
// returns false.
const bool lobbyIsShown = ClubGallery::Add("Film room", [](auto&) { SpotlightUI::Play([](bool) {}); }) &&
                          ClubGallery::Add("Letter: invitation", ShowLetter<Mail::SpecialType::Invitation>) &&
                          ClubGallery::Add("Letter: rate the game", ShowLetter<Mail::SpecialType::StarPoint>) &&
                          ClubGallery::Add("Shop tabs", ShowShopTabs);
}  // namespace
