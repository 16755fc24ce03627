#pragma once
#include <string>

#include "runtime/socket/Socket.h"

// The service that the game starts beside itself when it is told of no other one. It ends with this object, and with
// the game, however that ends.
class LocalService {
public:
    // Returns once the service listens, with server_config.json in the data folder. Throws when it can't start.
    explicit LocalService(const std::string& dataFolder, const std::string& program = BesideTheGame());
    LocalService(const LocalService&) = delete;
    ~LocalService();

    static std::string BesideTheGame();
    int processId() const { return process; }
    bool isRunning() const;

private:
    void WaitUntilReady(int answers) const;
    void End();

    int process = 0;
    Descriptor life;  // the service ends when this is closed
};
