#pragma once
#include "facts/challenge/Weeks.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Image;
class RawImage;
class Text;
class UILabel;

// The ranker of one day: who he is, and how to play his team.
class RankBreakerDayRankerUI : public UnitLoopScrollItem {
public:
    using UnitLoopScrollItem::Apply;
    void Apply(const Challenge::Weeks& weeks, int index);
    void SetCount(const Challenge::Weeks& weeks);  // what a match would cost now
    void SetFocus(bool isFocused);

    Action<int> onStartChallenge, onViewRankerLineup;  // get the ranker

private:
    void ShowManager(const Challenge::Ranker& ranker);
    void OnClickChallenge();
    void OnClickRankerLineup();

    Ref<UILabel> label_day, label_btn;
    Ref<Text> label_desc, label_name, label_challenge;
    Ref<Image> sprite_TeamEmblem, image_Ground;
    Ref<RawImage> rawImage_Manager;
    Ref<SceneObject> sprite_Bonus, go_Disable, go_selEffect, button_Play;
    int rankerUID = 0;

    FIELDS(UnitLoopScrollItem, label_day, label_btn, label_desc, label_name, label_challenge, sprite_TeamEmblem,
           image_Ground, rawImage_Manager, sprite_Bonus, go_Disable, go_selEffect, button_Play)
    METHODS(OnClickChallenge, OnClickRankerLineup)
};
