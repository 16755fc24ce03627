#pragma once
#include "facts/quickmatch/QuickMatchMode.h"
#include "facts/quickmatch/QuickMatchRecord.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UnitTeamUI;

// One of the player's latest quick matches.
class QuickMatchRecordItemUI : public UIBase {
public:
    class Side : public Record {
    public:
        void Apply(const QuickMatch::RecordData& game, bool isHome) const;

        Ref<UnitTeamUI> unit_Team;
        Ref<Text> text_pitcher;
        Ref<Image> image_pitcher;
        Ref<SceneObject> go_Pitcher, go_Myteam;

        FIELDS(Record, unit_Team, text_pitcher, image_pitcher, go_Pitcher, go_Myteam)
    };

    void Apply(const QuickMatch::RecordData& game, QuickMatch::Mode mode);

private:
    Side away, home;
    Ref<Text> text_score, text_result, text_DrawDesc, text_EnemyName;

    FIELDS(UIBase, away, home, text_score, text_result, text_DrawDesc, text_EnemyName)
};
