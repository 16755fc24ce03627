#pragma once
#include "platform/TPConstants.h"
#include "runtime/object/Component.h"

// Tries what the platform can do, with a button for each: ./play --scene SampleScene
class SampleScene : public Component {
protected:
    void OnStarted() override;

private:
    void OnClickMode(EServiceMode mode);
    void OnClickLogin(EPlatformType type);
    void OnClickLink();
    void OnClickLogout();
    void OnClickPush();
    void OnClickPromotion();
    void OnClickSupport();
    void OnClickAgreement();
    void OnClickLog();
    void OnClickAccount();

    FIELDS(Component)
    METHODS(OnClickMode, OnClickLogin, OnClickLink, OnClickLogout, OnClickPush, OnClickPromotion, OnClickSupport,
            OnClickAgreement, OnClickLog, OnClickAccount)
};
