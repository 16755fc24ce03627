#include "club/lineup/MyClubLineupViewBoxUI.h"

#include "club/lineup/UserLineupViewUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubLineupViewBoxUI)
POPUP(MyClubLineupViewBoxUI, 48, Popup::Page, 950, UIResc(10054))

void MyClubLineupViewBoxUI::Apply() {
    const SetInfo& info = *setInfo;
    button_LineupManage->SetActive(bool(onMoveLineup));
    std::vector<TeamDeckData> decks;
    for (int deckTID : info.teamDeckTIDs) decks.push_back({int(decks.size()) + 1, deckTID});
    UserLineupViewMyClubVersusUI::Active(this, benchSlot, go_Bench)
        ->Apply(info.useRecord, info.headCoachTID, info.actionRec, info.highlightRec, decks);
    ApplyTeam(info.manageInfo, info.uniformTID, info.uniformEffTID, info.patchTID, info.patchEffTID);
    OfferProfile(info.account.accountID);
    ApplyFrame(info.account.accountName, info.manageInfo->teamTID, info.userEmblemTID);
}
