#pragma once
#include "facts/locks/ContentsID.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class ColorSetter;
class DashBoardBookMarkGroupUI;
class DashBoardContentGroupUI;
class DashBoardFriendUI;
class DashBoardUserNameUI;

// All about one account, the player's own or another one's: a menu of contents, each with pages one below another. It
// opens when an account was told, and asks for what a content shows when the player chooses it.
class DashBoardUI : public UIBase {
public:
    NESTED_ENUM(Content, UserInfo, PlayBoard, PlayPattern, Mastery)

    static void Open();                    // with the account that was told, on its first content
    static void OpenOwn(Content content);  // the player's
    static void AutoOpen();                // once a run, unless the player doesn't want it today
    static std::string GetAutoOpenKey();
    static void Refresh(Content content);  // its answer is there
    static void Close();

    void Init() override;
    void OnBackKey() override { Close(); }

private:
    static constexpr int none = -1;

    static Ref<DashBoardUI> Shown();
    void Redraw();
    void CountAchievements();
    void ShowAccount();
    void Apply(int content);
    void Adjust(int content);
    void ApplyAutoOpen();
    void RefreshNoti(bool isOn);
    void OnContent(int content);
    void OnBookMark(int page);
    void OnBookMarkOf(int content, int page);
    void OnCenterOn(int page);
    void OnMoveTop() { MoveBy(-1); }
    void OnMoveBot() { MoveBy(1); }
    void MoveBy(int step);

    static void OnClickShop(int shopLinkID);
    static void OnEmblemChange(int emblemTID);
    static void OnSkinChange(int skinTID);
    void OnClickProfile();
    void OnClickEmblem();
    void OnClickSkin();
    void OnClickNameChange();
    void OnClickAttendanceBox();
    void OnClickNews();
    void OnClickAutoOpen();
    void OnClose() { Close(); }

    static void Go(int moveID);
    void OnClickGoVSCOMPlay() { Go(ContentsID::againstComputer); }
    void OnClickGoVSRandomPlay() { Go(ContentsID::againstAnybody); }
    void OnClickGoVSFriendPlay() { Go(ContentsID::againstFriend); }
    void OnClickGoMyClubSeasonPlay() { Go(ContentsID::season); }
    void OnClickGoMyClubActionPlay() { Go(ContentsID::actionLadder); }
    void OnClickGoMyClubHighlightPlay() { Go(ContentsID::highlightLadder); }

    Ref<DashBoardUserNameUI> nameGroupUI;
    Ref<DashBoardFriendUI> friendUI;
    Ref<DashBoardBookMarkGroupUI> bookMarkGroupUI;
    Ref<DashBoardContentGroupUI> contentGroupUI;
    std::vector<Ref<SceneObject>> myDataGroup;  // only for the player himself
    Ref<SceneObject> goNotiIcon, button_MoveTop, button_MoveBot, button_Attendance;
    Ref<ColorSetter> autoOpenColorSetter;
    int currentContent = none, currentPage = 0;

    FIELDS(UIBase, nameGroupUI, friendUI, bookMarkGroupUI, contentGroupUI, myDataGroup, goNotiIcon, button_MoveTop,
           button_MoveBot, button_Attendance, autoOpenColorSetter)
    METHODS(OnMoveTop, OnMoveBot, OnClickProfile, OnClickEmblem, OnClickSkin, OnClickNameChange, OnClickAttendanceBox,
            OnClickNews, OnClickAutoOpen, OnClose, OnClickGoVSCOMPlay, OnClickGoVSRandomPlay, OnClickGoVSFriendPlay,
            OnClickGoMyClubSeasonPlay, OnClickGoMyClubActionPlay, OnClickGoMyClubHighlightPlay)
};
