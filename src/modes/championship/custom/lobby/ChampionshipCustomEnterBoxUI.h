#pragma once
#include "cards/Roster.h"
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class Button;
class ChampionshipCustomMemberItemUI;
class ChampionshipCustomRoomInfoUI;
class ChampionshipCustomRoomRewardUI;
class Image;
class PopupFrameUI;
class Text;
class Toggle;
class UnitScrollRectUI;

// What a room is like and who is in it already, before a player joins.
class ChampionshipCustomEnterBoxUI : public UIBase {
public:
    static void Open(int roomID);  // once the service has told of it
    static void Open(Shared<Championship::RoomInfo> room, const Championship::UserList& members);

    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const Championship::UserList& members);
    void ApplyEntry();
    void ApplyPrizes();
    void ApplyMembers(const Championship::UserList& members);
    void OnTabChange(bool isOn);
    void OnClickJoin();
    void Join();
    void OnOpenLineupSetting(int pin);
    void OnClickClose() { SetActive(false); }

    Ref<PopupFrameUI> ui_Frame;
    std::array<Ref<Toggle>, 2> tabs;  // the room, its members
    std::array<Ref<SceneObject>, 2> pages;
    Ref<ChampionshipCustomRoomInfoUI> ui_RoomInfo;
    Ref<ChampionshipCustomRoomRewardUI> ui_RoomReward;
    Ref<UnitScrollRectUI> unit_MemberScroll;
    Ref<Button> button_Join;
    Ref<SceneObject> go_Fee;
    Ref<Image> sprite_FeeType;
    Ref<Text> label_FeeValue, text_Closed, text_HowLong, text_Prizes;
    Shared<Championship::RoomInfo> roomInfo;

    FIELDS(UIBase, ui_Frame, tabs, pages, ui_RoomInfo, ui_RoomReward, unit_MemberScroll, button_Join, go_Fee,
           sprite_FeeType, label_FeeValue, text_Closed, text_HowLong, text_Prizes)
    METHODS(OnTabChange, OnClickJoin, OnClickClose)
};
