#pragma once
#include "facts/friends/Friend.h"
#include "lobby/friends/box/FriendTabUI.h"

class Button;
class InputField;
class Text;

// Players who might become friends: recommended, or found by their name.
class FriendSearchUI : public FriendTabUI {
public:
    void Init() override;
    void Apply(const Shared<FriendBox::SetInfo>& info) override;
    void Refresh() override;

protected:
    void OnFrame() override;

private:
    void ApplySearchButton();
    static void OnRequest(int accountID);
    void OnClickRefresh();
    void OnClickSearch();
    void OnClickNetwork();

    Ref<InputField> input_Search;
    Ref<Text> text_Heading, text_Refresh, text_Empty;
    Ref<Button> button_Refresh, button_Search;
    bool isRefresh = false;  // its button counts down
    FriendBase found;        // by the last search: he isn't listed any more once he is asked, be it on his own page

    FIELDS(FriendTabUI, input_Search, text_Heading, text_Refresh, text_Empty, button_Refresh, button_Search)
    METHODS(OnClickRefresh, OnClickSearch, OnClickNetwork)
};
