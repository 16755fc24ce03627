#pragma once
#include "platform/sdk/TPConstants.h"
#include "runtime/object/Component.h"
#include "startup/login/LoginSceneProtocol.h"
#include "startup/login/LoginSequence.h"
#include "ui/app/AppScene.h"

class LoginSceneUI;

// From the logo to the lobby: settings, platform, packages, account. Whatever fails says so and leads back to the logo,
// where the way begins again.
class LoginScene : public Component, public IScene {
public:
    void GameStart() { GoToMainMenuScene(); }  // a tap on the last page
    void LoginComplete();                      // the account is in
    void OnLoginOverdue();                     // unless it is by now
    void IncreaseLoadCount();                  // the service told one of the parts of the player's game
    void TryServerConnect();
    void OnLogin(EPlatformType type);
    void OnFileCheck();
    void OnExitPatch();
    void OnPatchPopup(uint64_t size);
    bool LoadAppData();  // anew, from the packages as they are now; a mistake in them is told

    // The tutorial's match is played on top of this scene, whose downloads go on below it. The match scene takes itself
    // away, and then calls OnQuitTutorial.
    void OnStartTutorial();
    void OnQuitTutorial();

    void ChangeState(LoginSequence next, bool forced = false) { sequenceMgr.ChangeState(next, forced); }
    LoginSequence state() const { return sequenceMgr.currentState(); }
    LoginSequence previousState() const { return sequenceMgr.previousState(); }

    bool OnBack() override;

    Ref<LoginSceneUI> sceneUI;
    LoginSceneProtocol sceneProtocol;
    bool isTutorial = false;

protected:
    void OnStarted() override;
    void OnFrame() override;
    void OnRemoved() override;

private:
    void Initialize();
    void InitNetwork();
    void InitSceneUI();
    template <class State>
    void Add(LoginSequence value);
    void InitSequence();
    void OnConnectResult(bool isConnected);
    void GoToMainMenuScene();
    bool isLoadComplete() const { return loadCount >= loadCompleteCount; }

    static constexpr int loadCompleteCount = 5;

    TStateManager<LoginSequence> sequenceMgr;
    int loadCount = 0;
    bool isLoginComplete = false;

    FIELDS(Component)
};
