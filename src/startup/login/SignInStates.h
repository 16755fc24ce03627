#pragma once
#include "platform/sdk/TPConstants.h"
#include "runtime/object/Routine.h"
#include "startup/login/LoginSequence.h"

// What the servers are like: built in, or downloaded.
class LoginSeq_LoadJson : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    Routine Analysis();
};

// The platform starts, and asks for what the game needs on this machine.
class LoginSeq_SDK : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void AllowPermissions(const std::string& isAllowedAll);
};

class LoginSeq_SDKAgreement : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void AgreementSuccess();
};

// Signs the player in: by itself when the platform remembers them, else as they choose.
class LoginSeq_SDKLogin : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;
    void OnLogin(EPlatformType type);

private:
    int Login(EPlatformType type);
    void AskGuest();
    void LoginComplete();
    void LoginFailed(int code);
};

// Are the servers open, and for this player?
class LoginSeq_CheckWhiteList : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void OnOpenCheck();
};
