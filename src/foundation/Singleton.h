#pragma once

// The one object of a class, made when it is first asked for and kept for the life of the game.
template <class T>
class Singleton {
public:
    Singleton(const Singleton&) = delete;
    Singleton& operator=(const Singleton&) = delete;

    static T& Inst() {
        static T* instance = new T;
        return *instance;
    }

protected:
    Singleton() = default;
    ~Singleton() = default;
};
