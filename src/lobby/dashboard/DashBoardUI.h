#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class ColorSetter;
class DashBoardBookMarkGroupUI;
class DashBoardContentUI;
class DashBoardUserNameUI;

// All about one account, the player's own or another one's: a menu of contents, each with pages one below another. It
// opens when an account was told, and asks for what a content shows when the player chooses it.
class DashBoardUI : public UIBase {
public:
    NESTED_ENUM(Content, UserInfo, PlayBoard, PlayPattern, Mastery)

    static void Open();
    static void AutoOpen();  // once a run, unless the player doesn't want it today
    static std::string GetAutoOpenKey();
    static void Refresh(Content content);  // its answer is there
    static void Refresh();                 // the shown account has changed
    static void Close();

    void Init() override;
    bool Shuts() override;

private:
    static Ref<DashBoardUI> Shown();
    void ShowAccount();
    void Apply(int content);
    void Adjust();
    void OnContent(int content);
    void OnBookMark(int page);
    void OnBookMarkOf(int content, int page);
    void OnCenterOn(int page);
    void OnMoveTop();
    void OnMoveBot();
    void OnClickProfile();
    void OnClickEmblem();
    void OnClickSkin();
    void OnClickNameChange();
    void OnClickAttendanceBox();
    void OnClickAutoOpen();
    void OnClickAppMove(int moveID);
    void OnClickClose() { Close(); }
    Ref<DashBoardContentUI> Current() const;

    Ref<DashBoardUserNameUI> nameGroupUI;
    Ref<DashBoardBookMarkGroupUI> bookMarkGroupUI;
    std::vector<Ref<DashBoardContentUI>> contents;
    std::vector<Ref<SceneObject>> myDataGroup;  // only for the player himself
    Ref<SceneObject> goNotiIcon, button_MoveTop, button_MoveBot;
    Ref<ColorSetter> autoOpenColorSetter;
    int currentContent = -1, currentPage = 0;

    FIELDS(UIBase, nameGroupUI, bookMarkGroupUI, contents, myDataGroup, goNotiIcon, button_MoveTop, button_MoveBot,
           autoOpenColorSetter)
    METHODS(OnMoveTop, OnMoveBot, OnClickProfile, OnClickEmblem, OnClickSkin, OnClickNameChange, OnClickAttendanceBox,
            OnClickAutoOpen, OnClickAppMove, OnClickClose)
};
