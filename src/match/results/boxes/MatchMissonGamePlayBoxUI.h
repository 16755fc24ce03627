#pragma once
#include <vector>

#include "match/results/boxes/ResultBoxUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;

// The missions that came up within a match, at bat and in the field. The service hears which are cleared.
class MatchMissonGamePlayBoxUI : public ResultBoxUI {
public:
    struct Goal {
        int uID = 0;
        int count = 0, maxCount = 0;
        bool isClear = false;
    };
    struct Goals {
        std::vector<Goal> attack, defense;
    };

    class SlotUI : public Record {
    public:
        void Apply(const Goal& goal) const;

        Ref<SceneObject> go_This;
        Ref<Text> text_Mission;
        Ref<Image> image_Clear;

        FIELDS(Record, go_This, text_Mission, image_Clear)
    };

    static void Open(const Goals& goals, Action<> onClose = {});
    static void Close();

private:
    std::vector<SlotUI> uiAttack, uiDeffense;

    FIELDS(ResultBoxUI, uiAttack, uiDeffense)
};
