#pragma once
#include "cardviews/detail/bonus/BonusSlotUI.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"

class Image;
class Text;

// What a card has grown by, or what the whole team has for a time.
class PlayerDetailStat_BuffSlotUI : public BonusSlotUI {
public:
    NESTED_ENUM(Type, None = -1, Training, Attribute, Enhance, HeadCoach, Uniform, Patch)

    // The value is a count, or the id of the coach or the item. Below 1 the slot is empty.
    void Apply(Type newType, int value, ExpireTimer end = {});

    Action<int> onExpire;  // with its type, once; never for what was over when it was applied

protected:
    void OnFrame() override;

private:
    bool isTimed() const { return type >= Type::HeadCoach; }
    void ShowGrowth(int count);
    void ShowEmpty();
    void ShowTimeLeft();

    Ref<Image> img_Desc;
    Ref<Text> text_Tag;  // on that picture
    Type type = Type::None;
    std::string optionName;  // of the coach or the item
    ExpireTimer expireTimer;
    bool isExpire = true;
    int64_t shownStep = 0;  // the text is written anew only when this moves on

    FIELDS(BonusSlotUI, img_Desc, text_Tag)
};
