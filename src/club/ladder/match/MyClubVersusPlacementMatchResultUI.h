#pragma once
#include "facts/ladder/LadderType.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Image;
class Text;

// After the last placement match: where the club begins on the ladder.
class MyClubVersusPlacementMatchResultUI : public UIBase {
public:
    static void Open(MyClub::LadderType type, int point, int rank, Action<> onClose);
    void OnBackKey() override { Closed(); }

private:
    void Apply(MyClub::LadderType type, int point, int rank) const;
    void Closed();

    Ref<Image> img_Grade;
    Ref<Text> txt_Grade, txt_Point;
    Action<> onClose;

    FIELDS(UIBase, img_Grade, txt_Grade, txt_Point)
    METHODS(Closed)
};
