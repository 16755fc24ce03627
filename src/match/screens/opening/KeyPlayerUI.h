#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Shared.h"

class PlayerBase;
class CardPlace;
class Text;
class UnitStatUI;

// The man to watch in a line-up: his card, what he is known for, and his ratings.
class KeyPlayerUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card) const;
    static int KeywordValue(const PlayerBase& card);  // his best rating, as TodaysKeywordTBL numbers them

private:
    Ref<CardPlace> uiCard;
    Ref<Text> txtKeyward;
    Ref<UnitStatUI> unitPStat, unitBStat;

    FIELDS(UIBase, uiCard, txtKeyward, unitPStat, unitBStat)
};
