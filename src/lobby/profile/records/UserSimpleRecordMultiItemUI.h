#pragma once
#include "ui/UIBase.h"

class Image;
class Text;

// A badge in its glow with two lines below, or a line that says why there is none.
class UserSimpleRecordMultiItemUI : public UIBase {
public:
    void Apply(std::string_view midTitle, std::string_view botTitle, std::string_view inActive,
               std::string_view imageName, int effectColorID);
    void SetState(bool isActive);

private:
    Ref<Text> text_MidTitle, text_BotTitle, text_InActive;
    Ref<Image> image_MidImage, image_MidImageEff;
    std::vector<Ref<SceneObject>> enableGroup;

    FIELDS(UIBase, text_MidTitle, text_BotTitle, text_InActive, image_MidImage, image_MidImageEff, enableGroup)
};
