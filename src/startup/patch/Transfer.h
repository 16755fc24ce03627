#pragma once
#include <atomic>
#include <cstdint>
#include <functional>
#include <future>
#include <string>

#include "runtime/base/Error.h"

// The other side can't be reached, or fell silent.
class OfflineError : public Error {
public:
    using Error::Error;
};

// Something that is fetched beside the game. Whoever drops it ends it.
class Transfer {
public:
    using Work = std::function<std::string(Transfer&)>;
    explicit Transfer(Work work);
    ~Transfer() { isCancelled = true; }

    bool isDone() const { return done; }
    std::string Take();  // throws what went wrong

    // For the work: a page or file, from https or from this machine. No longer than `most` bytes.
    std::string Get(const std::string& url, uint64_t most);
    // The same for what is too long for the memory. What `hear` throws ends it.
    using Hear = std::function<void(std::string_view piece)>;
    void Get(const std::string& url, uint64_t most, const Hear& hear);

    std::atomic<uint64_t> received = 0;  // bytes
    std::atomic<bool> isCancelled = false;

private:
    const std::string certificate;  // the only one to trust; empty: those of the system
    std::string result;
    std::exception_ptr error;
    std::atomic<bool> done = false;
    std::future<void> running;  // the last member: its end waits for the work
};
