/*
 * Lays out a row of the lineup popup: the number of the turn, with an away and a home half that
 * are filled by the same PlayerInfo code.
 */
#pragma once
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Text;
namespace Today {
struct TodayModePlayerData;
}

// The two batters of one turn.
class TodayMatchLineupItemUI : public UIBase {
public:
    class PlayerInfo : public Record {
    public:
        // A player whose cardTID is 0 counts as none too.
        void Apply(const Today::TodayModePlayerData* player) const;  // none shows a dash

        Ref<Text> label_Position, label_PlayerName, label_Record;

        FIELDS(Record, label_Position, label_PlayerName, label_Record)
    };

    void Apply(int order, const Today::TodayModePlayerData* awayPlayer, const Today::TodayModePlayerData* homePlayer);

private:
    PlayerInfo away, home;
    Ref<Text> label_order;

    FIELDS(UIBase, away, home, label_order)
};
