#pragma once
#include "ui/UIBase.h"

class Button;
class InputField;

// The way to a room whose number a friend has told.
class ChampionshipCustomDirectEntranceBoxUI : public UIBase {
public:
    static void Open();

    void OnBackKey() override { OnClickClose(); }

private:
    void OnChangeRoomNumber(std::string typed);
    void OnClickEntry();
    void OnClickClose() { SetActive(false); }

    Ref<Button> button_Entry;
    Ref<InputField> inputField_RoomNumber;

    FIELDS(UIBase, button_Entry, inputField_RoomNumber)
    METHODS(OnChangeRoomNumber, OnClickEntry, OnClickClose)
};
