#pragma once
#include <set>

#include "cards/PlayerPosition.h"
#include "facts/today/PickData.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class InputField;
class Text;
class UnitChoiceUI;
class UnitFluidScrollUI;
class UnitScrollRectUI;
class UnitTeamUI;
struct PlayerData;

// Somebody who was found.
class Today1PickPlayerSearchItemUI : public UIBase {
public:
    void Apply(int index, const Today::PickPlayerData& player, const PlayerData& card);
    void SetSelect(bool isSelected);

    Action<int> onSelect;  // the person
    int playerTID = 0;

private:
    void OnSelect() { onSelect(playerTID); }
    void OnClickDetail();

    Ref<UnitTeamUI> teamUI;
    Ref<Text> txt_name, txt_position, txt_potin, txt_rate;
    Ref<SceneObject> go_Stripe, goSelect;

    FIELDS(UIBase, teamUI, txt_name, txt_position, txt_potin, txt_rate, go_Stripe, goSelect)
    METHODS(OnSelect, OnClickDetail)
};

// Looks among those who play today, by name, position and club.
class Today1PickPlayerSearchUI : public UIBase {
public:
    void Init() override;
    void Reset();

    Action<int> onChoicePlayer;  // the person

private:
    static constexpr int allTeams = 0;

    bool FindPlayer(const PlayerData& card) const;
    void OfferTeams();
    void OnClickPosition(size_t key);
    void ShowPositions();
    void Select(int playerTID);
    void OnClickSearch();
    void OnClickReset();
    void OnClickChoice();

    Ref<InputField> input_name;
    std::vector<Ref<UnitChoiceUI>> positionItemUI;
    Ref<UnitFluidScrollUI> teamDetailListUI;
    Ref<UnitScrollRectUI> uiScroll;
    Ref<SceneObject> noneResult, go_Hint;
    Ref<Button> button_select;
    std::vector<Ref<Today1PickPlayerSearchItemUI>> found;
    std::set<PlayerPosition> roles;
    int selectedTeamTID = allTeams, selectPlayerTID = 0;

    FIELDS(UIBase, input_name, positionItemUI, teamDetailListUI, uiScroll, noneResult, go_Hint, button_select)
    METHODS(OnClickSearch, OnClickReset, OnClickChoice)
};
