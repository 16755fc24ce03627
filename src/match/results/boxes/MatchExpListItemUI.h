/*
 * Declares a row of the experience list, which MatchExpBoxUI adds to its scroll and fills once per
 * gain.
 */
#pragma once
#include "facts/match/GameReward.h"
#include "ui/UIBase.h"

class Image;
class Slider;
class Text;
class UISprite;
class UnitPlayerUI;

// A card on its way to the next training.
class MatchExpListItemUI : public UIBase {
public:
    // The index sets only the background, and gain.pBase must not be null.
    void Apply(int index, const Match::GameReward::EXP& gain, PlayerPosition position);

private:
    Ref<UnitPlayerUI> uiPlayer;
    Ref<UISprite> sprite_BG;
    Ref<Image> image_Kind;
    Ref<Text> text_TrainingCount, text_AddEXP;
    // Experience after and before the match, on one scale.
    Ref<Slider> slider_Curr, slider_Prev;
    Ref<SceneObject> go_Training;

    FIELDS(UIBase, uiPlayer, sprite_BG, image_Kind, text_TrainingCount, text_AddEXP, slider_Curr, slider_Prev,
           go_Training)
};
