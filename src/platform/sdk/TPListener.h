#pragma once
#include <string>
#include <vector>

#include "runtime/object/Component.h"

// Hears what the platform answers, on the scene object "TPListener". Whoever waits for an answer puts a callback into
// its slot; the last one put there is the one that hears.
class TPListener : public Component {
public:
    static constexpr const char* objectName = "TPListener";

    static inline Action<> onFinishedShowLogo, onFinishedLogin, onFinishedLoginForLink;
    static inline Action<std::string> onFailedLogin;  // an EResponseCode as text
    static inline Action<> onFinishedLogout, onFailedLogout, onNotConnectedNetwork;
    static inline Action<> onAgreedTerms, onAgreedTermsAndNightPush;
    static inline Action<std::string> onReceivedResponseCode;
    static inline Action<std::string> onAllowedPermissions;  // "true" or "false"
    static inline Action<std::string> onReceivePushUrl;
    static inline Action<> onFinishedGetAccountLinkStatus, onTerminateApp;
    static inline Action<std::string> onReceivedBannerLink;  // where it leads: the number of a place of the game
    static inline Action<std::string> onFinishedBanner;      // its name
    static inline Action<> onFinishedAgreedPush;

    static void initListener();  // empties every slot
    // An answer of the platform, by the name of its operation here. It is heard in a later frame; where there is no
    // listener, it is lost.
    static void Send(std::string message, std::string text = {});

    void didFinishedShowLogo();
    void didFinishedLogin();
    void didFinishedLoginForLink();
    void didFailedLogin(std::string code);
    void didFinishedLogout();
    void didFailedLogout();
    void didNotConnectedNetwork();
    void didAgreedTerms();
    void didAgreedTermsAndNightPush();
    void didReceivedResponseCode(std::string code);
    void didAllowedPermissions(std::string isAllowedAll);
    void didReceivePushUrl(std::string link);
    void didFinishedGetAccountLinkStatus();
    void didTerminateApp();
    void didReceivedBannerLink(std::string link);
    void didFinishedBanner(std::string name);
    void didFinishedAgreedPush();

protected:
    void OnFrame() override;

private:
    struct Message {
        std::string name, text;
        int64_t frame;
    };
    void Hear(const Message& message);

    std::vector<Message> messages;

    FIELDS(Component)
    METHODS(didFinishedShowLogo, didFinishedLogin, didFinishedLoginForLink, didFailedLogin, didFinishedLogout,
            didFailedLogout, didNotConnectedNetwork, didAgreedTerms, didAgreedTermsAndNightPush,
            didReceivedResponseCode, didAllowedPermissions, didReceivePushUrl, didFinishedGetAccountLinkStatus,
            didTerminateApp, didReceivedBannerLink, didFinishedBanner, didFinishedAgreedPush)
};
