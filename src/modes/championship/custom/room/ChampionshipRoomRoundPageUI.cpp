/*
 * Shows the matches of one round page by page. Apply keeps the users and the round, sets the page
 * count and redraws; turning a page redraws from the same kept data. Without a round each row is
 * given no match and hides itself.
 */
#include "modes/championship/custom/room/ChampionshipRoomRoundPageUI.h"

#include "modes/championship/custom/room/ChampionshipCustomRoundItemUI.h"
#include "modes/championship/custom/room/PageButtons.h"
#include "runtime/object/Reflect.h"
#include "texts/ChampionshipRooms.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(ChampionshipRoomRoundPageUI)

namespace {
constexpr int semiFinals = 4, finalOfTwo = 2;  // teams in that round

// Only the round of four looks for the player's own match; other rounds start on page 1, as does a
// round of four without him. Index 1 gives 1 / 1 + 1 = 2 with one row to a page, but page 1 with
// four.
int PageOfOwnMatch(const Championship::Round& round, int itemsOfPage) {
    if (round.roundOf != semiFinals) return 1;
    for (int i = 0; i < round.Count(); ++i)
        if (round.Get(i)->isUserMatch) return i / itemsOfPage + 1;
    return 1;
}
}  // namespace

void ChampionshipRoomRoundPageUI::Init() {
    pages->onChangePage = Bind(this, &ChampionshipRoomRoundPageUI::RefreshList);
    for (int i = 0; i < itemCount; ++i)
        unit_PoolUI->AddItem<ChampionshipCustomRoundItemUI>()->onDetailUser =
            Bind(this, [this](int accountID) { onUserDetail(accountID); });
}

void ChampionshipRoomRoundPageUI::Apply(const Championship::UserList& users, const Shared<Championship::Round>& round,
                                        bool isNew) {
    userList = users;
    roundInfo = round;
    // The count comes first, since SetPage clamps to it.
    pages->SetCount(round ? round->Count() : 0, itemCount);
    if (isNew && round) pages->SetPage(PageOfOwnMatch(*round, itemCount));
    RefreshList();
}

void ChampionshipRoomRoundPageUI::RefreshList() {
    const int roundOf = roundInfo ? roundInfo->roundOf : 0;
    for (int i = 0; i < itemCount; ++i) {
        auto row = unit_PoolUI->FindItem<ChampionshipCustomRoundItemUI>(i);
        row->Apply(userList, roundInfo ? roundInfo->Get(pages->first() + i) : nullptr);
        row->SetGameName(roundOf == semiFinals ? Texts::roundOfFour : roundOf == finalOfTwo ? Texts::roundFinal : 0);
    }
}
