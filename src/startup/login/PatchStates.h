#pragma once
#include "startup/login/LoginSequence.h"
#include "startup/patch/PatchList.h"

// What has to be downloaded, and is there room for it?
class LoginSeq_AnalysisPatch : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void PatchComplete();
};

// The film before the game. What comes next begins with it, not after it.
class LoginSeq_GameIntro : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void OnStart();
};

// Opens the packages that are here already, then asks for the download of the others.
class LoginSeq_Caching : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void PatchComplete();
};

// Downloads the packages of one phase.
class LoginSeq_Download : public LoginSceneSequenceState {
public:
    LoginSeq_Download(LoginScene& scene, PatchPhase phase) : LoginSceneSequenceState(scene), phase(phase) {}
    void Enter() override;

protected:
    virtual void PatchComplete() = 0;

private:
    void OnDownLoading(uint64_t current, uint64_t total);

    PatchPhase phase;
    uint64_t patchSize = 0;  // of this phase
};

class LoginSeq_EssentialPatch : public LoginSeq_Download {
public:
    explicit LoginSeq_EssentialPatch(LoginScene& scene) : LoginSeq_Download(scene, PatchPhase::Essential) {}

private:
    void PatchComplete() override { ChangeState(LoginSequence::SEQ_PATCH); }
};

class LoginSeq_Patch : public LoginSeq_Download {
public:
    explicit LoginSeq_Patch(LoginScene& scene) : LoginSeq_Download(scene, PatchPhase::Base) {}

private:
    void PatchComplete() override;
};

class LoginSeq_OptionalPatch : public LoginSeq_Download {
public:
    explicit LoginSeq_OptionalPatch(LoginScene& scene) : LoginSeq_Download(scene, PatchPhase::Optional) {}

private:
    void PatchComplete() override;
};

class LoginSeq_DamagedPatch : public LoginSeq_Download {
public:
    explicit LoginSeq_DamagedPatch(LoginScene& scene) : LoginSeq_Download(scene, PatchPhase::Damaged) {}

private:
    void PatchComplete() override;
};

// All is here: the game's data is built, and the player may start.
class LoginSeq_PatchComplete : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;
};

// Looks at every package again, as the player asked.
class LoginSeq_FileCheck : public LoginSceneSequenceState {
public:
    using LoginSceneSequenceState::LoginSceneSequenceState;
    void Enter() override;

private:
    void OnFileChecking(float rate);
    void CheckComplete();
};
