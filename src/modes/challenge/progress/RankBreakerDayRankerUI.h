#pragma once
#include "facts/challenge/Weeks.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Image;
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
    void OnClickChallenge();
    void OnClickRankerLineup();

    Ref<UILabel> label_day, label_btn;
    Ref<Text> label_desc, label_name, label_challenge;
    Ref<Image> sprite_TeamEmblem;
    Ref<SceneObject> sprite_Bonus, go_Disable, go_selEffect;
    int rankerUID = 0;

    FIELDS(UnitLoopScrollItem, label_day, label_btn, label_desc, label_name, label_challenge, sprite_TeamEmblem,
           sprite_Bonus, go_Disable, go_selEffect)
    METHODS(OnClickChallenge, OnClickRankerLineup)
};
