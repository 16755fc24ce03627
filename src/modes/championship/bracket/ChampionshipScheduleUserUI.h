#pragma once
#include "facts/championship/ScheduleMatch.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UIColorGroup;

// A seat of a match: who sits there and his score, or whom it waits for.
class ChampionshipScheduleUserUI : public UIBase {
public:
    using EmptyType = Championship::ScheduleMatch::EmptyType;

    void ApplyUser(const Championship::User& user, std::string_view score);
    void ApplyEmpty(EmptyType type, int divisionNo);
    void ApplyColor(bool isDecided, bool isWinner);

private:
    Ref<SceneObject> go_User, go_Empty, go_IsUser;
    Ref<Text> label_UserLV, label_UserName, label_Score, label_EmptyName;
    Ref<Image> image_Emblem;
    Ref<UIColorGroup> ui_ColorGroup;

    FIELDS(UIBase, go_User, go_Empty, go_IsUser, label_UserLV, label_UserName, label_Score, label_EmptyName,
           image_Emblem, ui_ColorGroup)
};
