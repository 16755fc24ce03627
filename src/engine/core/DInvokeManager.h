#pragma once
#include <functional>
#include <string_view>

// Named calls that fall due on the defense's play clock: the ball leaves the hand, the tag is made. A key is a literal.
// A call that captures no more than `this` and one number costs no memory.
namespace Tavo::Mechanism::DInvokeManager {
using InvokeFunc = std::function<void()>;

// Due at the clock's present value plus the delay; it stays there when the clock is set back.
void Invoke(std::string_view key, InvokeFunc func, float delay);
// Runs what is due, also what those calls schedule for now.
void Update();
bool IsInvoking(std::string_view key);
void RemoveInvoke(std::string_view key);
void Reset();
}  // namespace Tavo::Mechanism::DInvokeManager
