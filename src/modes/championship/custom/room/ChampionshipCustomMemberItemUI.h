#pragma once
#include "facts/championship/data/ChampionshipUser.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Image;
class Text;

// Somebody who takes part: in a list, which also has empty places, or in a match. A touch asks for his lineup.
class ChampionshipCustomMemberItemUI : public UIBase {
public:
    void Apply(const Shared<Championship::User>& user);  // none: an empty place

    Action<int> onDetailUser;  // his account

private:
    void OnClickDetail();

    Ref<Image> image_UserEmblem;
    Ref<Text> text_UserLevel, text_UserName;
    Ref<SceneObject> go_MainGroup, go_IsUser, go_IsManager;
    int accountID = 0;

    FIELDS(UIBase, image_UserEmblem, text_UserLevel, text_UserName, go_MainGroup, go_IsUser, go_IsManager)
    METHODS(OnClickDetail)
};
