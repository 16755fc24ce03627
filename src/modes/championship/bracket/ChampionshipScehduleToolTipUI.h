#pragma once
#include "facts/championship/data/ChampionshipData.h"
#include "foundation/timers/ExpireTimer.h"
#include "ui/UIBase.h"

class ChampionshipScheduleMatchUI;
class ChampionshipScheduleUserUI;
class Text;

// Tells more of a match, beside it: its name, both scores, who has won, and what decided a drawn one. The next touch
// closes it.
class ChampionshipScehduleToolTipUI : public UIBase {
public:
    class SeatUI : public UIBase {
    public:
        Ref<ChampionshipScheduleUserUI> ui_Player;
        Ref<SceneObject> sprite_W, sprite_L, sprite_D;
        Ref<SceneObject> go_Record;
        Ref<Text> label_Record;

        FIELDS(UIBase, ui_Player, sprite_W, sprite_L, sprite_D, go_Record, label_Record)
    };

    void Show(const Championship::ChampionshipData& data, const Ref<ChampionshipScheduleMatchUI>& box, int divisionNo);
    void Refresh(const Championship::ChampionshipData& data, int divisionNo);  // news of the cup leave it open
    void Hide();

protected:
    void OnHidden() override { shownBox = {}; }
    void OnLateFrame() override;

private:
    void Tell(const Championship::ChampionshipData& data, int divisionNo);
    void ApplySeats(const Championship::ChampionshipData& data, const Championship::RoundMatch& match);
    void StandBeside(const ChampionshipScheduleMatchUI& box);

    Ref<Text> label_Title;
    std::array<Ref<SeatUI>, 2> seats;
    Ref<ChampionshipScheduleMatchUI> shownBox;
    ExpireTimer timer;  // the touch that opened it doesn't close it

    FIELDS(UIBase, label_Title, seats)
};
