#include "club/lineup/UserLineupViewUI.h"

#include "cards/items/ItemUnit.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "cards/utility/TextUtility.h"
#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachMiniUI.h"
#include "club/equipment/screens/TeamManageEquipSlotUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/UIManager.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamDeckUI.h"

COMPONENT(UserLineupViewListUI)
COMPONENT(UserLineupViewMyClubEquipUI)
COMPONENT(UserLineupViewMyClubSeasonUI)
RECORD(UserLineupViewMyClubVersusUI::RecordUI)
RECORD(UserLineupViewMyClubVersusUI::TeamDeckSlotUI)
COMPONENT(UserLineupViewMyClubVersusUI)

namespace {
template <class T>
Ref<T> ActivePanel(const Ref<UIManager>& manager, int slot, const char* name, const Ref<SceneObject>& parent) {
    return manager ? manager->Active<T>(slot, UIResc("Lineup", "UserLineup", name), parent) : Ref<T>();
}

void ShowWorn(TeamManageEquipSlotUI& slot, const ItemUnitEx* item, MyClub::EquipType type) {
    if (!item) return slot.Apply(0, 0, 0, {}, type);
    slot.Apply(item->itemTID, item->itemTID, item->itemEffectTID, item->expireTimer, type);
}
}  // namespace

Ref<UserLineupViewListUI> UserLineupViewListUI::Active(const Ref<UIManager>& manager, int slot,
                                                       const Ref<SceneObject>& parent) {
    return ActivePanel<UserLineupViewListUI>(manager, slot, "UserLineupViewListUI", parent);
}

Ref<UserLineupViewMyClubEquipUI> UserLineupViewMyClubEquipUI::Active(const Ref<UIManager>& manager, int slot,
                                                                     const Ref<SceneObject>& parent) {
    return ActivePanel<UserLineupViewMyClubEquipUI>(manager, slot, "UserLineupViewMyClubEquipUI", parent);
}

void UserLineupViewMyClubEquipUI::Apply(int uniformTID, int uniformEffTID, int patchTID, int patchEffTID) {
    uniformUI->Apply(uniformTID, uniformTID, uniformEffTID, {}, MyClub::EquipType::Uniform);
    patchUI->Apply(patchTID, patchTID, patchEffTID, {}, MyClub::EquipType::Patch);
}

void UserLineupViewMyClubEquipUI::Apply(const ItemUnitEx* uniform, const ItemUnitEx* patch) {
    ShowWorn(*uniformUI, uniform, MyClub::EquipType::Uniform);
    ShowWorn(*patchUI, patch, MyClub::EquipType::Patch);
}

Ref<UserLineupViewMyClubSeasonUI> UserLineupViewMyClubSeasonUI::Active(const Ref<UIManager>& manager, int slot,
                                                                       const Ref<SceneObject>& parent) {
    return ActivePanel<UserLineupViewMyClubSeasonUI>(manager, slot, "UserLineupViewSeasonCoachUI", parent);
}

void UserLineupViewMyClubSeasonUI::Apply(const MyClub::TeamHeadCoach& coach, bool isMyTeam) {
    headCoachUI->Apply(coach, isMyTeam);
}

Ref<UserLineupViewMyClubVersusUI> UserLineupViewMyClubVersusUI::Active(const Ref<UIManager>& manager, int slot,
                                                                       const Ref<SceneObject>& parent) {
    return ActivePanel<UserLineupViewMyClubVersusUI>(manager, slot, "UserLineupViewMyClubVersusUI", parent);
}

void UserLineupViewMyClubVersusUI::Apply(bool useRecord, int headCoachTID, const LineupUI::LadderRecords& action,
                                         const LineupUI::LadderRecords& highlight,
                                         std::span<const TeamDeckData> decks) {
    case_UseRecord->SetActive(useRecord);
    case_NotUseRecord->SetActive(!useRecord);
    for (size_t i = 0; useRecord && i < recordsUI.size(); ++i) {
        UIUtil::SetText(recordsUI[i].text_Action, recordsUI[i].numberForm, action[i]);
        UIUtil::SetText(recordsUI[i].text_Highlight, recordsUI[i].numberForm, highlight[i]);
    }

    bool hasCoach = headCoachTID > 0;
    goEmptyGroup->SetActive(!hasCoach);
    uiCard->SetActive(hasCoach);
    if (hasCoach) uiCard->SetCoach(headCoachTID);

    for (size_t i = 0; i < teamDeckSlotUIs.size(); ++i)
        teamDeckSlotUIs[i].Apply(int(i) + 1, i < decks.size() ? decks[i].teamDeckTID : 0);
}

void UserLineupViewMyClubVersusUI::TeamDeckSlotUI::Apply(int slotNum, int teamDeckTID) const {
    auto slot = TeamDeckSlotTBL::GetData(slotNum);
    auto deck = TeamDeckData{slotNum, teamDeckTID}.tblData();
    unitTeamDeck->Apply(slotNum, deck, false, slot && slot->isContentsLock());
    UIUtil::SetText(text_Name, deck ? deck->name : Manage::Utility::GetString(Texts::noDeck));
}
