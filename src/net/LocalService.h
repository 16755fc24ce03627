#pragma once
#include <string>

#include "runtime/base/Dates.h"
#include "runtime/base/Error.h"
#include "runtime/socket/Socket.h"

// The service that the game starts beside itself when it is told of no other one. It ends with this object, and with
// the game, however that ends.
class LocalService {
public:
    struct NewerSave : Error {
        using Error::Error;
    };

    // Returns once the service listens, with server_config.json in the data folder. Throws when it can't start.
    // Its clock begins at the game's date.
    // With an address it lets in friends who reach this machine by that.
    explicit LocalService(const std::string& dataFolder, const std::string& program = BesideTheGame(),
                          const std::string& address = {});
    LocalService(const LocalService&) = delete;
    ~LocalService();

    static std::string BesideTheGame();
    int processId() const { return process; }
    bool isRunning() const;

    // They return once its clock has changed. No packet can do this.
    void SetUtcNow(DateTime now) const;
    void MoveDate(TimeSpan by) const;

private:
    void Order(const std::string& line) const;
    void WaitUntilReady() const;
    void End();

    int process = 0;
    Descriptor life;  // carries orders; the service ends when this is closed
    Descriptor answers;
};
