#pragma once
#include "match/data/Player.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UISprite;

namespace Match {
struct GameSituationInfo;
}

// What a batter of this half inning did.
class SimulationRecordItemUI : public UIBase {
public:
    void Apply(const Match::Player& batter, const Match::GameSituationInfo& play);

private:
    Ref<Text> txt_Index, txt_Name, txt_Ovr, txt_Record;
    Ref<Image> img_CardKind;
    Ref<UISprite> img_RecordBG;

    FIELDS(UIBase, txt_Index, txt_Name, txt_Ovr, txt_Record, img_CardKind, img_RecordBG)
};
