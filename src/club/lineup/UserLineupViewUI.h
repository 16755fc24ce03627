#pragma once
#include <span>

#include "cardviews/lineup/manage/LineupManageUI.h"
#include "club/lineup/ViewSetInfo.h"
#include "runtime/object/Record.h"

class CoachCard;
class HeadCoachMiniUI;
struct ItemUnitEx;
class TeamManageEquipSlotUI;
class Text;
class UnitTeamDeckUI;

// The panels that other modes put together to show a club, mostly somebody else's. Active gives none without a manager.

// The upper half of the lineup screen.
class UserLineupViewListUI : public LineupManageUI {
public:
    static Ref<UserLineupViewListUI> Active(const Ref<UIManager>& manager, int slot, const Ref<SceneObject>& parent);

    FIELDS(LineupManageUI)
};

class UserLineupViewMyClubEquipUI : public UIBase {
public:
    static Ref<UserLineupViewMyClubEquipUI> Active(const Ref<UIManager>& manager, int slot,
                                                   const Ref<SceneObject>& parent);
    void Apply(int uniformTID, int uniformEffTID, int patchTID, int patchEffTID);
    void Apply(const ItemUnitEx* uniform, const ItemUnitEx* patch);  // with the time that is left

private:
    Ref<TeamManageEquipSlotUI> uniformUI, patchUI;

    FIELDS(UIBase, uniformUI, patchUI)
};

class UserLineupViewMyClubSeasonUI : public UIBase {
public:
    static Ref<UserLineupViewMyClubSeasonUI> Active(const Ref<UIManager>& manager, int slot,
                                                    const Ref<SceneObject>& parent);
    void Apply(const MyClub::TeamHeadCoach& coach, bool isMyTeam);

private:
    Ref<HeadCoachMiniUI> headCoachUI;

    FIELDS(UIBase, headCoachUI)
};

// Its head coach, its decks, and how it stands on both ladders.
class UserLineupViewMyClubVersusUI : public UIBase {
public:
    class RecordUI : public Record {
    public:
        Ref<Text> text_Action, text_Highlight;
        std::string numberForm = "{0:N0}";

        FIELDS(Record, text_Action, text_Highlight, numberForm)
    };
    class TeamDeckSlotUI : public Record {
    public:
        void Apply(int slotNum, int teamDeckTID) const;

        Ref<UnitTeamDeckUI> unitTeamDeck;
        Ref<Text> text_Name;

        FIELDS(Record, unitTeamDeck, text_Name)
    };

    static Ref<UserLineupViewMyClubVersusUI> Active(const Ref<UIManager>& manager, int slot,
                                                    const Ref<SceneObject>& parent);
    void Apply(bool useRecord, int headCoachTID, const LineupUI::LadderRecords& action,
               const LineupUI::LadderRecords& highlight, std::span<const TeamDeckData> decks);

private:
    Ref<SceneObject> case_UseRecord, case_NotUseRecord, goEmptyGroup;
    Ref<CoachCard> uiCard;
    std::array<RecordUI, +LineupUI::MyClubVersusRec::Max> recordsUI;
    std::vector<TeamDeckSlotUI> teamDeckSlotUIs;

    FIELDS(UIBase, case_UseRecord, case_NotUseRecord, goEmptyGroup, uiCard, recordsUI, teamDeckSlotUIs)
};
