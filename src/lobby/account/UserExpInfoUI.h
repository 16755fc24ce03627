#pragma once
#include "ui/UIBase.h"

class ColorSetter;
class Image;
class Slider;
class Text;

// Who somebody is and how far he is on his way to the next level.
class UserExpInfoUI : public UIBase {
public:
    void Apply(int emblemTID, const std::string& userName, int64_t userExp);
    void ApplyEmblem(int emblemTID);
    void ApplyUserName(const std::string& userName);
    void ApplyLevel(int64_t userExp);

private:
    Ref<Slider> slider_Gauge;
    Ref<Image> image_Emblem;
    Ref<Text> text_UserName, text_Level, text_ExpValue;
    Ref<ColorSetter> colorSetter_UserName;
    std::vector<Ref<SceneObject>> image_Base;  // the marks at each quarter of the way

    FIELDS(UIBase, slider_Gauge, image_Emblem, text_UserName, text_Level, text_ExpValue, colorSetter_UserName,
           image_Base)
};
