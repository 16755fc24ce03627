#pragma once
#include "facts/match/FieldType.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;
class UnitTeamUI;

// The final score, over the field.
class GameMatchResultUI : public StatePanel {
public:
    class Side : public Record {
    public:
        void Apply(FieldType side, int score) const;

        Ref<UnitTeamUI> unitTeam;
        Ref<Text> txtUserName, txtScore, txtResult;
        Ref<Image> imgUserEmblem;

        FIELDS(Record, unitTeam, txtUserName, txtScore, txtResult, imgUserEmblem)
    };

private:
    bool IsShownIn(State state) const override { return state == State::GameEnd; }
    void Apply(State state) override;
    void ApplyOutcome();
    void SayWhoLeft();

    Side away, home;
    Ref<Text> text_Outcome;  // for who has played
    Ref<Text> text_GivenUp;  // by the other, who has left

    FIELDS(StatePanel, away, home, text_Outcome, text_GivenUp)
};
