/*
 * Opens, fills and closes the box that shows a club's lineup, with one SetInfo as its input. Open
 * brings up the box and hands the info to Apply, which keeps it, takes over its callbacks and
 * passes the rest to the bench, team and frame parts.
 */
#include "cards/lineup/users/MyClubLineupViewBoxUI.h"

#include "cards/lineup/users/UserLineupViewUI.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(MyClubLineupViewBoxUI)

Ref<MyClubLineupViewBoxUI> MyClubLineupViewBoxUI::Instance() {
    return MainUI::GetUI<MyClubLineupViewBoxUI>(UI::MyClubLineupViewBoxUI);
}

Shared<MyClubLineupViewBoxUI::SetInfo> MyClubLineupViewBoxUI::GetSetInfo() {
    auto box = Instance();
    // Without a box or its info, callers get a fresh SetInfo instead of null; the box doesn't keep
    // that one.
    return box && box->setInfo ? box->setInfo : MakeShared<SetInfo>();
}

Ref<MyClubLineupViewBoxUI> MyClubLineupViewBoxUI::Open(const Shared<SetInfo>& info) {
    if (!info) return {};
    auto box = MainUI::ActiveUI<MyClubLineupViewBoxUI>(UI::MyClubLineupViewBoxUI, UIResc(boxTemplate), depth);
    if (box) box->Apply(info);
    return box;
}

void MyClubLineupViewBoxUI::Close() {
    if (auto box = Instance()) box->ClosePopup();
}

void MyClubLineupViewBoxUI::Apply(const Shared<SetInfo>& info) {
    setInfo = info;
    onMoveLineup = info->onMoveLineup, onClose = info->onClose;
    button_LineupManage->SetActive(bool(onMoveLineup));

    std::vector<TeamDeckData> decks;
    // Decks are numbered from 1 in list order: 40 and 70 become 1 with 40 and 2 with 70.
    for (int deckTID : info->teamDeckTIDs) decks.push_back({int(decks.size()) + 1, deckTID});
    UserLineupViewMyClubVersusUI::Active(this, benchSlot, go_Bench)
        ->Apply(info->useRecord, info->headCoachTID, info->actionRec, info->highlightRec, decks);
    ApplyTeam(info->manageInfo, info->uniformTID, info->uniformEffTID, info->patchTID, info->patchEffTID);
    ApplyFrame(info->account.accountName, info->manageInfo->teamTID, info->userEmblemTID);
}
