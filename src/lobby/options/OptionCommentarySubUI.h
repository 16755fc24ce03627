#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

struct CommentatorTypeData;
class Text;

// A row of the list that OptionCommentaryUI folds out.
class OptionCommentarySubUI : public UIBase {
public:
    void Apply(const CommentatorTypeData& data, bool isAction);
    void OnSelect(int current);  // marks it when it is the one of now

    Action<int> onClickSelect;

private:
    void OnClickSelect();

    Ref<SceneObject> go_Select;
    Ref<Text> label_Name;
    int tID = 0;

    FIELDS(UIBase, go_Select, label_Name)
    METHODS(OnClickSelect)
};
