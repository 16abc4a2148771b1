#pragma once

#include <atomic>
#include <memory>
#include <type_traits>

namespace engine {

/// Something that references can follow safely. Its references read as none from the moment it is
/// destroyed, and any thread may ask them.
class Referable {
public:
    Referable() = default;
    Referable(const Referable&) = delete;
    Referable& operator=(const Referable&) = delete;

    bool IsDestroyed() const { return !*m_exists; }

protected:
    virtual ~Referable() { EndReferences(); }
    void EndReferences() { *m_exists = false; }

private:
    template <class T>
    friend class Ref;

    std::shared_ptr<std::atomic<bool>> m_exists = std::make_shared<std::atomic<bool>>(true);
};

/// A reference that can't dangle: it reads as none once its target is destroyed.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) {
        if (!target) return;
        m_target = target;
        m_exists = static_cast<const Referable*>(target)->m_exists;
    }
    template <class U>
    Ref(const Ref<U>& other)
        requires std::is_convertible_v<U*, T*>
        : Ref(other.Get()) {}

    T* Get() const { return m_exists && *m_exists ? m_target : nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    explicit operator bool() const { return Get() != nullptr; }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

private:
    T* m_target = nullptr;
    std::shared_ptr<const std::atomic<bool>> m_exists;
};

/// A callback that runs only while its owner exists. For everything that may come back after the owner is
/// gone: answers, pictures, popup actions.
template <class Function>
auto Guard(Referable* owner, Function function) {
    return [owner = Ref<Referable>(owner), function = std::move(function)](auto&&... arguments) mutable {
        if (owner) function(std::forward<decltype(arguments)>(arguments)...);
    };
}

}  // namespace engine
