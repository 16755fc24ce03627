#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;

// Before a placement match: what it is for. However it is closed, the match follows.
class MyClubVersusPlacementMatchBoxUI : public UIBase {
public:
    static void Open(Action<> onMatchMaking);
    void OnBackKey() override { Closed(); }

private:
    void Closed();

    Ref<Text> text_Desc, text_Warning, text_Skip;
    Action<> onMatchMaking;

    FIELDS(UIBase, text_Desc, text_Warning, text_Skip)
    METHODS(Closed)
};
