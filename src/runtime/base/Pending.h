#pragma once
#include <cstdint>
#include <utility>

// What is on its way: an answer, a download, the result of a worker. Whoever waits for one holds a token until it has
// arrived. Headless, no frame starts before that, so game time never outruns the world outside.
namespace Pending {
class Token {
public:
    Token();
    Token(Token&& other) noexcept : round(std::exchange(other.round, 0)) {}
    Token& operator=(Token&& other) noexcept {
        std::swap(round, other.round);
        return *this;
    }
    ~Token();

private:
    uint32_t round;
};

int Count();
// Who receives without a thread of its own looks here whether something has arrived: Wait calls it again and again.
void Watch(void (*look)());
// Returns once nothing is on its way, or after 2 seconds; what didn't come by then is not waited for again.
void Wait();
}  // namespace Pending
