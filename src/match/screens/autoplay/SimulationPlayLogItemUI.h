#pragma once
#include "match/data/Player.h"
#include "match/replay/ClipType.h"
#include "ui/UIBase.h"

class Text;
class UISprite;

class SimulationPlayLogItemUI : public UIBase {
public:
    void ApplyNormal(const Match::Player& batter, int battingOrder, ClipType play, bool isEven);
    void ApplyCurrent(const Match::Player& batter, int battingOrder, bool isEven);

private:
    void Apply(const Match::Player& batter, int battingOrder, std::string_view result, bool isEven) const;

    Ref<Text> txt_Player, txt_Result;
    Ref<UISprite> img_Bg, img_ResultBg;
    Ref<SceneObject> go_Current;

    FIELDS(UIBase, txt_Player, txt_Result, img_Bg, img_ResultBg, go_Current)
};
