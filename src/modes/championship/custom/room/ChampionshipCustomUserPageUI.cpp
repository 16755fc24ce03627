/*
 * Shows a room's members page by page. Apply keeps the list and the number of places, and
 * RefreshList fills the same fixed set of items from the page's first index on, again after each
 * turn of a page.
 */
#include "modes/championship/custom/room/ChampionshipCustomUserPageUI.h"

#include "modes/championship/custom/room/ChampionshipCustomMemberItemUI.h"
#include "modes/championship/custom/room/PageButtons.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(ChampionshipCustomUserPageUI)

void ChampionshipCustomUserPageUI::Init() {
    pages->onChangePage = Bind(this, &ChampionshipCustomUserPageUI::RefreshList);
    for (int i = 0; i < itemCount; ++i)
        unit_PoolUI->AddItem<ChampionshipCustomMemberItemUI>()->onDetailUser =
            Bind(this, [this](int accountID) { onUserDetail(accountID); });
}

void ChampionshipCustomUserPageUI::Apply(const Championship::UserList& users, int placesOfCup, bool isNew) {
    userList = users;
    places = placesOfCup;
    pages->SetCount(users.Count(), itemCount);
    if (isNew) pages->SetPage(1);
    RefreshList();
}

void ChampionshipCustomUserPageUI::RefreshList() {
    for (int i = 0, user = pages->first(); i < itemCount; ++i, ++user) {
        auto item = unit_PoolUI->FindItem<ChampionshipCustomMemberItemUI>(i);
        // Places without a member still show. With 16 places and 10 items, the second page starts
        // at index 10, so six items show and four hide.
        item->SetActive(user < places);
        item->Apply(userList.Get(user));
    }
}
