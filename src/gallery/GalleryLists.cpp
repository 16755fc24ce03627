/*
 * Fills the scrolling widgets with made-up content on start: a long list of fans, a row of banners
 * with page marks, and three wheels to choose from. The sky is initialised and given its first
 * texture last, and NextHour then plays it on to texture 1.
 */
#include "gallery/GalleryLists.h"

#include "runtime/object/Reflect.h"
#include "ui/widgets/PaginationParentUI.h"
#include "ui/widgets/TitleGroupUI.h"
#include "ui/widgets/UnitFluidScrollUI.h"
#include "ui/widgets/UnitLoopScrollUI.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/UnitStringUI.h"
#include "ui/widgets/effects/UnitTextureBlend.h"

COMPONENT(GalleryLists)

void GalleryLists::OnStarted() {
    ShowFans();
    ShowBanners();
    ShowWheels();
    sky->Init();
    sky->SetTexture(0);
}

void GalleryLists::NextHour() { sky->Play(1); }

void GalleryLists::ShowFans() {
    constexpr const char* names[] = {"Maple", "Old Barn", "Left Field Lou", "Nine Innings", "Sundown", "Corner Seat"};
    // Each row is worked out from its index alone, so no list of 10000 entries is stored. Index 7
    // gives rank 8, the name "Old Barn" from 7 % 6 = 1, and 9993 * 37 = 369,741 points. The names
    // are copied into the lambda, so it doesn't depend on this function's locals.
    fans->ShowList<UnitStringUI>(10000, [names](UnitStringUI& row, int index) {
        UnitStringUI::Set(&row, 0, "{0:n0}", index + 1);
        UnitStringUI::Set(&row, 1, names[index % 6]);
        UnitStringUI::Set(&row, 2, "{0:n0}", (10000 - index) * 37);
    });
}

void GalleryLists::ShowBanners() {
    constexpr const char* titles[] = {"Opening day", "Night games", "The long road trip", "Last at-bat"};
    banners->onChangingItem.Add(Bind(this, [this](int index) { marks->Select(index); }));
    // The marks, the banner pages and the titles must all count 4, because scrollIndex is used
    // unchecked to pick a title.
    marks->Apply(4);
    for (auto& page : banners->Apply(4))
        page->object().Get<TitleGroupUI>()->Apply({page->scrollIndex, titles[page->scrollIndex]});
}

void GalleryLists::ShowWheels() {
    using enum UnitFluidScrollItemUI::ItemType;
    wheels[0]->Apply({.defaultIndex = 2,
                      .headTitle = "Innings",
                      .lstDetailItem = {{"3 innings", 3}, {"6 innings", 6}, {"9 innings", 9}}});
    wheels[1]->Apply({.headTitle = "Entry",
                      .lstDetailItem = {{"500", 1, Cost, MoneyType::Gold},
                                        {"2,000", 2, Cost, MoneyType::Gold},
                                        {"30", 3, Cost, MoneyType::Cash},
                                        {"80", 4, Cost, MoneyType::Cash, true}}});
    UnitFluidScrollUI::SetInfo years{.defaultIndex = 3, .headTitle = "Season"};
    // The upper bound is left out, which gives the twelve seasons 2015 to 2026, each with the year
    // itself as its value.
    for (int year = 2015; year < 2027; ++year) years.lstDetailItem.push_back({std::to_string(year), year});
    wheels[2]->Apply(years);
}
