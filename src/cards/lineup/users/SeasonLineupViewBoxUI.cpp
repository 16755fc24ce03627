/*
 * Opens, fills and closes the box that shows a club in its season. A caller takes a SetInfo from
 * GetSetInfo, fills it and hands it to Open, which brings up the box and lets Apply spread the
 * info over the head coach's view, the team and the frame.
 */
#include "cards/lineup/users/SeasonLineupViewBoxUI.h"

#include "cards/lineup/users/UserLineupViewUI.h"
#include "club/equipment/TeamEquip.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(SeasonLineupViewBoxUI)

Ref<SeasonLineupViewBoxUI> SeasonLineupViewBoxUI::Instance() {
    return MainUI::GetUI<SeasonLineupViewBoxUI>(UI::SeasonLineupViewBoxUI);
}

Shared<SeasonLineupViewBoxUI::SetInfo> SeasonLineupViewBoxUI::GetSetInfo() {
    auto box = Instance();
    // A new SetInfo belongs to the caller alone until Open passes it to Apply.
    return box && box->setInfo ? box->setInfo : MakeShared<SetInfo>();
}

Ref<SeasonLineupViewBoxUI> SeasonLineupViewBoxUI::Open(const Shared<SetInfo>& info) {
    if (!info) return {};
    auto box = MainUI::ActiveUI<SeasonLineupViewBoxUI>(UI::SeasonLineupViewBoxUI, UIResc(boxTemplate), depth);
    if (box) box->Apply(info);
    return box;
}

void SeasonLineupViewBoxUI::Close() {
    if (auto box = Instance()) box->ClosePopup();
}

void SeasonLineupViewBoxUI::Apply(const Shared<SetInfo>& info) {
    // Kept so that GetSetInfo can hand out the same object next time.
    setInfo = info;
    onMoveLineup = info->onMoveLineup, onClose = info->onClose;
    const MyClub::TeamEquip& worn = info->teamEquip();
    UserLineupViewMyClubSeasonUI::Active(this, benchSlot, go_Bench)->Apply(info->teamHeadCoach(), true);
    ApplyTeam(info->manageInfo, worn.uniform.itemTID(), worn.uniform.effectTID(), worn.patch.itemTID(),
              worn.patch.effectTID());
    ApplyFrame(info->account().accountName, info->manageInfo->teamTID, info->userEmblemTID());
}
