#pragma once
#include <array>

#include "lobby/options/OptionPageUI.h"
#include "platform/sdk/TPConstants.h"

class Button;
class Text;

// Who plays here, the accounts that belong to this player, and where to find help.
class OptionAccountUI : public OptionPageUI {
protected:
    void Refresh() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void SetAccount();
    // What the platform answers to a link and to a log-out
    void LoginLinkComplete();
    void LoginFailed(const std::string& code);
    void LogOutFinished();

    void OnClickCopyPID();
    void OnClickCS();
    void OnClickHelp();
    void ApplyURL(int page);
    void LoginForLinkCheck(EPlatformType type);
    void OnClickLogOut();

    Ref<Text> label_PID, label_GameVersion;
    std::array<Ref<Button>, 3> platforms;  // fan pass, member card, gate key
    Ref<Button> button_LogOut;

    FIELDS(OptionPageUI, label_PID, label_GameVersion, platforms, button_LogOut)
    METHODS(OnClickCopyPID, OnClickCS, OnClickHelp, ApplyURL, LoginForLinkCheck, OnClickLogOut)
};
