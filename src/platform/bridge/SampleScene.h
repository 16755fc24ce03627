/*
 * Declares a scene whose handlers each try one platform function, with labels and toggles for the
 * version and the service mode.
 */
#pragma once
#include "platform/sdk/TPConstants.h"
#include "runtime/object/Component.h"

class Text;
class Toggle;

// Tries what the platform can do, with a button for each: ./play --scene SampleScene
class SampleScene : public Component {
protected:
    void OnStarted() override;

private:
    void ShowVersion();
    void ShowServiceMode();
    // Serves all three mode toggles: it reads their states instead of being told which one
    // changed.
    void OnChangeMode();
    void OnClickLogin();
    void OnClickLink();
    void OnClickLogout();
    void OnClickPush();
    void OnClickPromotion();
    void OnClickSupport();
    void OnClickAgreement();
    void OnClickClearCache();
    void OnClickLog();
    void OnClickAccount();

    Ref<Text> text_Version;
    // One toggle for each service mode; ShowServiceMode turns on the one that matches.
    Ref<Toggle> guiAlpha, guiBeta, guiReal;

    FIELDS(Component, text_Version, guiAlpha, guiBeta, guiReal)
    METHODS(OnChangeMode, OnClickLogin, OnClickLink, OnClickLogout, OnClickPush, OnClickPromotion, OnClickSupport,
            OnClickAgreement, OnClickClearCache, OnClickLog, OnClickAccount)
};
