#pragma once
#include "ui/UIBase.h"

class Text;
class UnitPlayerUI;
class UnitTeamUI;

namespace Match {
struct HRDerbyPlayerEx;
struct HRDerbyRound;
}  // namespace Match

// One of the two who meet, or the place that still waits for him.
class SeasonDerbySideUI : public UIBase {
public:
    enum class Outcome { None, Won, Lost };

    void Apply(const Match::HRDerbyPlayerEx* side);
    void ShowCount(int homeruns);
    void ShowOutcome(Outcome outcome);

private:
    Ref<UnitPlayerUI> unit_Player;
    Ref<UnitTeamUI> unit_Team;
    Ref<Text> text_Season, text_Count;
    Ref<SceneObject> go_Entrant, go_Waiting, go_Own, go_Won, go_Out;

    FIELDS(UIBase, unit_Player, unit_Team, text_Season, text_Count, go_Entrant, go_Waiting, go_Own, go_Won, go_Out)
};

// A duel in the bracket of the derby.
class SeasonDerbyDuelUI : public UIBase {
public:
    void Apply(const Match::HRDerbyRound& duel, bool isTold);
    void Tell(const Match::HRDerbyRound& duel, float share);  // from 0 to 1: the home runs fall one by one
    void SetNext(bool isNext) { go_Next->SetActive(isNext); }

private:
    Ref<SeasonDerbySideUI> ui_Upper, ui_Lower;
    Ref<SceneObject> go_Next;

    FIELDS(UIBase, ui_Upper, ui_Lower, go_Next)
};
