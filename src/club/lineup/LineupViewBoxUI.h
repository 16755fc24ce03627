#pragma once
#include "club/lineup/ViewSetInfo.h"
#include "ui/UIManager.h"

class Image;
class PopupFrameUI;
class Toggle;

// A club to look at: its lineup, and below that either those who lead it or what it wears.
class LineupViewBoxUI : public UIManager {
public:
    void Init() override { NewBases(slotCount); }
    bool Shuts() override {
        ClosePopup();
        return true;
    }
    void ClosePopup();

protected:
    enum Slot { lineupSlot, equipSlot, benchSlot, slotCount };

    void ApplyFrame(std::string_view accountName, int teamTID, int emblemTID);
    void ApplyTeam(const Shared<LineupUI::SetInfo>& lineup, int uniformTID, int uniformEffTID, int patchTID,
                   int patchEffTID);
    void OfferProfile(int accountID);  // another player's

    Action<> onMoveLineup, onClose;
    Ref<PopupFrameUI> frameUI;
    Ref<SceneObject> go_Bench, button_LineupManage;

private:
    void OnShowEquipment(bool isShown);
    void OnClickClose();
    void OnClickLineupManage();
    void OnClickProfile();

    Ref<Image> image_Emblem;
    Ref<Toggle> toggle_Bench;
    Ref<SceneObject> go_Lineup, go_Equipment, button_Profile;
    int ownerID = 0;

    FIELDS(UIManager, go_Bench, button_LineupManage, frameUI, image_Emblem, toggle_Bench, go_Lineup, go_Equipment,
           button_Profile)
    METHODS(OnShowEquipment, OnClickClose, OnClickLineupManage, OnClickProfile)
};
