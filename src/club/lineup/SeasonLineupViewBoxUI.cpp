#include "club/lineup/SeasonLineupViewBoxUI.h"

#include "club/lineup/UserLineupViewUI.h"
#include "facts/club/equipment/TeamEquip.h"
#include "runtime/object/Reflect.h"

COMPONENT(SeasonLineupViewBoxUI)
POPUP(SeasonLineupViewBoxUI, 49, Popup::Page, 950, UIResc(10026))

void SeasonLineupViewBoxUI::Apply() {
    const SetInfo& info = *setInfo;
    const MyClub::TeamEquip& worn = info.teamEquip();
    UserLineupViewMyClubSeasonUI::Active(this, benchSlot, go_Bench)->Apply(info.teamHeadCoach(), true);
    ApplyTeam(info.manageInfo, worn.uniform.itemTID(), worn.uniform.effectTID(), worn.patch.itemTID(),
              worn.patch.effectTID());
    ApplyFrame(info.account().accountName, info.manageInfo->teamTID, info.userEmblemTID());
}
