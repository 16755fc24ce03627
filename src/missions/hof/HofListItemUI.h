#pragma once
#include "facts/missions/Hof.h"
#include "ui/UIBase.h"

class ClipAnimation;
class Image;
class Slider;
class Text;

// The plaque of a record: who holds it, and what the player has to set against him.
class HofListItemUI : public UIBase {
public:
    void Apply(const HofItem& item, Hof::RecordType recordType);

private:
    void ApplyHolder(const HofItem& item);
    void OnClickDetail();

    Ref<Text> text_title, text_AccountName, text_UserLevel, text_record, text_myRecord;
    Ref<Image> image_Emblem;
    Ref<Slider> slider_MyRecord;
    std::vector<Ref<SceneObject>> go_InnerBgs;  // of a batter, a pitcher and a runner
    Ref<SceneObject> group_Valid, group_Empty, go_Mine, image_DetailButton;
    Ref<ClipAnimation> animation;
    int accountID = 0;

    FIELDS(UIBase, text_title, text_AccountName, text_UserLevel, text_record, text_myRecord, image_Emblem,
           slider_MyRecord, go_InnerBgs, group_Valid, group_Empty, go_Mine, image_DetailButton, animation)
    METHODS(OnClickDetail)
};
