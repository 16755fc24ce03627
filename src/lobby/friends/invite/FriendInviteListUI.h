#pragma once
#include "lobby/friends/invite/FriendInviteBoxUI.h"

class UnitScrollRectUI;

// The friends who are online, or why there are none.
class FriendInviteListUI : public UIBase {
public:
    NESTED_ENUM(EmptyType, None, NotOnlineAnyFriendInFull, NotOnlineAnyFriendAndPossibleAdding, NotHaveAnyFriend)

    void Init() override;
    void Apply(FriendInviteBoxUI::InviteType type);  // empty, until the list is there
    void Refresh();

protected:
    void OnFrame() override;

private:
    struct Row {  // what is seen of a friend
        int accountID, state, champIndex, level, emblemTID;
        std::string name;
        bool operator==(const Row&) const = default;
    };
    void SetCountText(int online);
    void ApplyEmptyState(EmptyType type);
    static void OnInviteFriend(int accountID);
    void OnClickGoToFriendBox();

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<Text> text_Count, text_Empty;
    Ref<SceneObject> go_EmptyGroup, button_GoToFriendBox, image_EmptyIcon;
    std::vector<Row> shown;
    float sinceLook = 0;
    bool isForRoom = false;

    FIELDS(UIBase, unit_Scroll, text_Count, text_Empty, go_EmptyGroup, button_GoToFriendBox, image_EmptyIcon)
    METHODS(OnClickGoToFriendBox)
};
