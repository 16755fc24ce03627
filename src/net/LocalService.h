#pragma once
#include <string>

#include "net/wire/ServiceState.h"
#include "runtime/base/Dates.h"
#include "runtime/base/Error.h"
#include "runtime/socket/Socket.h"

// The service that the game starts beside itself when it is told of no other one. It ends with this object, and with
// the game, however that ends.
class LocalService {
public:
    // Why it didn't start, with the number that belongs to some of the reasons.
    struct Refused : Error {
        Refused(ServiceState state, int64_t number)
            : Error("the service can't start: " + NameOf(state)), state(state), number(number) {}

        ServiceState state;
        int64_t number;
    };

    // Returns once the service listens, with server_config.json in the data folder. Throws when it can't start.
    // Its clock begins at the game's date.
    // With an address it lets in friends who reach this machine by that.
    // Its chances are the game's, unless they are secret: whoever uses this machine can read how a program was started.
    explicit LocalService(const std::string& dataFolder, const std::string& program = BesideTheGame(),
                          const std::string& address = {}, SaveChoice choice = {}, bool hasSecretChances = false);
    LocalService(const LocalService&) = delete;
    ~LocalService();

    static std::string BesideTheGame();
    int processId() const { return process; }
    bool isRunning() const;

    // They return once its clock has changed. No packet can do this.
    void SetUtcNow(DateTime now) const;
    void MoveDate(TimeSpan by) const;
    // So long its player has played by the game's frames, which don't wait for the clock.
    void TellPlayed(double seconds) const;
    // Its answer to one of the orders that rexball-service takes from the game alone.
    std::string Ask(const std::string& order) const;

    // Ready, or why friends can't join this time, with the number that belongs to it.
    ServiceState state = ServiceState::Ready;
    int64_t number = 0;

private:
    std::string ReadLine() const;
    void WaitUntilReady();
    void End();

    int process = 0;
    Descriptor life;  // carries orders; the service ends when this is closed
    Descriptor answers;
};
