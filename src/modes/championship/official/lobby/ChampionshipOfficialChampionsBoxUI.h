/*
 * Declares the page of past winners and its rows. The box owns the service's answer, and a row
 * gets one champion of it together with all the profiles.
 */
#pragma once
#include "protocol/packets/OfficialPackets.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UnitScrollRectUI;

// Who has won an official championship before.
class ChampionshipOfficialChampionsItemUI : public UIBase {
public:
    using Told = Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION;

    void Apply(const Told::Champion& champion, const std::vector<Net::CHAMP_PROFILE>& users);

private:
    Ref<Text> label_Lineup, label_RoomName, label_Date, label_Level, label_UserName;
    Ref<Image> sprite_Emblem;

    FIELDS(UIBase, label_Lineup, label_RoomName, label_Date, label_Level, label_UserName, sprite_Emblem)
};

// All of them, in the service's order.
class ChampionshipOfficialChampionsBoxUI : public UIBase {
public:
    static void Open();  // once the service has told them
    // Shows an answer that is already at hand, without asking for it.
    static void Open(const Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION& told);

    // The back key goes the same way as the close button, which hides the box.
    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickClose() { SetActive(false); }

    Ref<SceneObject> go_EmptyGroup, go_ValueGroup;
    Ref<UnitScrollRectUI> unit_Scroll;
    // Has to stay unchanged while the list is shown, as the rows index into it.
    Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION told;

    FIELDS(UIBase, go_EmptyGroup, go_ValueGroup, unit_Scroll)
    METHODS(OnClickClose)
};
