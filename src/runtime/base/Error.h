#pragma once
#include <stdexcept>
#include <string>

// Something the game asked for can't be done. The message is one clear line for whoever reads the log.
class Error : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// `->` was used on an empty Ref, Shared or Row.
class EmptyError : public Error {
public:
    using Error::Error;
};

[[noreturn]] void ThrowEmpty(const char* kind, const char* type);
