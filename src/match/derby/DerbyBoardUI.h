#pragma once
#include <optional>

#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class LayoutRect;
class Text;

namespace Match {
struct HRDerbyPlayerEx;
struct HRDerbyRound;
}  // namespace Match

// A duel of the derby on the screen: home runs, the clock and his focus, what he must know before the first pitch, how
// far a ball has gone, and who has won.
class DerbyBoardUI : public StatePanel {
public:
    class Side : public Record {
    public:
        void Apply(const Match::HRDerbyPlayerEx& slugger) const;

    private:
        Ref<Text> txt_Name, txt_Count;

        FIELDS(Record, txt_Name, txt_Count)
    };

    void Init() override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void TellRules();
    void CallHomeRun(float distance);
    void CallShort(float distance);
    void Call(std::optional<float> distance, int words, int figure = 0);
    void TellResult();

    Match::HRDerbyRound* duel = nullptr;
    Side own, rival;
    Ref<Text> txt_Clock, txt_Rules, txt_Bonus, txt_Distance, txt_Call, txt_Result, txt_Winner;
    Ref<LayoutRect> bar_Focus;
    Ref<SceneObject> go_Hurry;  // behind the clock of his last seconds
    Ref<SceneObject> go_Rules, go_Call, go_Result, go_Confetti;
    State shownState{};
    int shownSecond = -1;
    float fullFocusWidth = 0;

    FIELDS(StatePanel, own, rival, txt_Clock, txt_Rules, txt_Bonus, txt_Distance, txt_Call, txt_Result, txt_Winner,
           bar_Focus, go_Hurry, go_Rules, go_Call, go_Result, go_Confetti)
};
