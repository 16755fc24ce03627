#pragma once
#include "foundation/scenes/AppScene.h"
#include "platform/TPConstants.h"
#include "runtime/object/Component.h"
#include "startup/login/LoginSceneProtocol.h"
#include "startup/login/LoginSequence.h"

class AssetDownloader;
class LoginSceneUI;

// From the logo to the lobby: settings, platform, packages, account. Whatever fails says so and leads back to the logo,
// where the way begins again.
class LoginScene : public Component, public IScene {
public:
    void GameStart();          // a tap on the last page: to the lobby
    void LoginCompelte();      // the account is in
    void OnLoginOverdue();     // unless it is by now
    void IncreaseLoadCount();  // the service told one of the parts of the player's game
    void TryServerConnect();
    void OnLogin(EPlatformType type);
    void OnFileCheck();
    void OnExitPatch();
    void OnPatchPoptup(uint64_t size);
    bool LoadAppData();  // anew, from the packages as they are now; a mistake in them is told

    void ChangeState(LoginSequence next, bool forced = false) { sequenceMgr.ChangeState(next, forced); }
    LoginSequence state() const { return sequenceMgr.currentState(); }

    static void ToLogo();
    // A message after which the start begins again.
    void BackToLogo(int text, int title);
    void StopWith(const std::string& text, int title);  // the same, above everything else

    bool OnBack() override;

    Ref<LoginSceneUI> sceneUI;
    Ref<AssetDownloader> downloader;
    LoginSceneProtocol sceneProtocol;

protected:
    void OnStarted() override;
    void OnRemoved() override;

private:
    void Initialize();
    void InitNetwork();
    void InitSceneUI();
    template <class State>
    void Add(LoginSequence value);
    void InitSequence();
    void OnConnectResult(bool isConnected);

    static constexpr int loadCompleteCount = 5;

    TStateManager<LoginSequence> sequenceMgr;
    int loadCount = 0;
    bool isLoginComplete = false;

    FIELDS(Component)
};
