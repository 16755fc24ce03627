#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Image;
class Text;
namespace MyClub {
struct LadderInfo;
}

// Covers a ladder's lobby while an opponent is looked for.
class MyClubVersusMatchMakingUI : public UIBase {
public:
    static void Open(Action<> onClickCancel, const MyClub::LadderInfo& ladder);
    static void Close();  // it has ended

    void OnBackKey() override { OnClickCancel(); }

private:
    void Apply(const MyClub::LadderInfo& ladder);
    void Closed();
    void AddDot();
    void OnClickCancel();

    Ref<Text> txt_MyGrade, txt_Matching, txt_Note;
    Ref<Image> img_MyGrade;
    int animationTime = 0;  // the dots behind the line
    Action<> onClickCancel;

    FIELDS(UIBase, txt_MyGrade, txt_Matching, txt_Note, img_MyGrade)
    METHODS(OnClickCancel)
};

// One grade of a ladder, as a step that is taken or not.
class MyClubVersusMatchMakingItemUI : public UIBase {
public:
    void Apply(const MyClub::LadderInfo& ladder, int gradePointTID);
    void Refresh(bool isActive, bool isMyGrade);

private:
    Ref<SceneObject> go_ActiveGroup, go_MyGrade;
    Ref<Text> txt_Grade;
    Ref<Image> img_Grade;

    FIELDS(UIBase, go_ActiveGroup, go_MyGrade, txt_Grade, img_Grade)
};
