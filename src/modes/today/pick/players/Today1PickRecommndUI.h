#pragma once
#include "facts/today/PickData.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class BarGraph;
class Button;
class PlayerCard_Normal;
class Text;

// Somebody who did well of late, and how many believe in him.
class Today1PickRecommndItemUI : public UIBase {
public:
    void Init() override;
    void Apply(const Today::PickPlayerData& player);
    void SetSelect(bool isSelected);

    Action<int> onSelectPlayer;  // tapped: the person
    int playerTID = 0;

private:
    Ref<PlayerCard_Normal> uiCard;
    Ref<Text> txt_point;
    Ref<BarGraph> graph;

    FIELDS(UIBase, uiCard, txt_point, graph)
};

// The best of the last day.
class Today1PickRecommndUI : public UIBase {
public:
    void Init() override;
    void Apply();

    Action<int> onChoicePlayer;  // the person

private:
    void OnSelectPlayer(int playerTID);
    void Select(int playerTID);
    void OnClickChoice();

    std::vector<Ref<Today1PickRecommndItemUI>> items;
    Ref<Button> button_choice;
    int selectPlayerTID = 0;

    FIELDS(UIBase, items, button_choice)
    METHODS(OnClickChoice)
};
