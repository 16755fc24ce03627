#pragma once
#include "cards/Roster.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomTypeSelectorUI.h"

class Image;
class InputField;
class Text;

// Opens a room: its name, a PIN if it isn't for everybody, and what the championship is like.
class ChampionshipCustomRoomCreationBoxUI : public UIBase {
public:
    static void Open();
    static void Prepare();  // makes it ahead, unseen

    void Init() override;
    bool Shuts() override;

private:
    void Apply();
    void ShowCost();
    bool ReadWishes();  // false when something is wrong with them, which he is told
    void OnTeamChosen(int teamTID, Shared<Roster> roster);
    std::string AskAgain() const;
    void OnPasswordChanged(std::string typed);
    void OnClickCreate();
    void OnClickClose() { SetActive(false); }

    Ref<InputField> inputField_Title, inputField_Password;
    Ref<ChampionshipCustomRoomTypeSelectorUI> selectorUI;
    Ref<Text> text_NameRule, text_PinRule, text_Cost, text_Shares;
    Ref<Image> image_CostIcon;
    Ref<SceneObject> group_CostOfButton;
    Championship::RoomSetInfo roomSetInfo;

    FIELDS(UIBase, inputField_Title, inputField_Password, selectorUI, text_NameRule, text_PinRule, text_Cost,
           text_Shares, image_CostIcon, group_CostOfButton)
    METHODS(OnPasswordChanged, OnClickCreate, OnClickClose)
};
