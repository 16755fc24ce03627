#pragma once
#include "startup/login/LoginSequence.h"

class LoginSeq_ConnectServer : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;
};

// Sends who the player is. The answers come to LoginSceneProtocol.
class LoginSeq_Login : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;
};

// At the lobby's door.
class LoginSeq_Start : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;
};
