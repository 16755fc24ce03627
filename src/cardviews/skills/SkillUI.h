#pragma once
#include "cards/club/MyClubInfo.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UISprite;

// What a card has in one of its places for skills. What a template leaves out isn't shown.
class SkillUI : public UIBase {
public:
    void Apply(const MyClub::Attribute& attribute, bool withNextLevel = false);
    void OnActiveLevelUp(bool isOn);  // it has just risen

private:
    Ref<SceneObject> go_Skill, go_Empty, go_EffLevelUp;
    Ref<UISprite> image_Bg;
    Ref<Image> image_Icon;
    Ref<Text> text_Name, text_Level, text_Desc, text_Effect;

    FIELDS(UIBase, go_Skill, go_Empty, go_EffLevelUp, image_Bg, image_Icon, text_Name, text_Level, text_Desc,
           text_Effect)
};
