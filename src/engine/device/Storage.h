#pragma once

#include <QByteArray>
#include <QIODevice>
#include <QString>
#include <QVariant>
#include <memory>
#include <optional>

#include "engine/Signals.h"

namespace engine {

/// What the game keeps behind the player's back. On a full disk what was there before stays there.
class Store {
public:
    Signal<> failed;  ///< the latest change will be gone at the next start
};

/// Small settings that outlive the process, readable by anyone who can read the user's files.
/// Every write is on disk when the call returns.
class Preferences : public Store {
public:
    virtual ~Preferences() = default;

    virtual bool Has(const QString& key) const = 0;
    virtual QVariant Get(const QString& key) const = 0;
    virtual void Set(const QString& key, const QVariant& value) = 0;
    virtual void Delete(const QString& key) = 0;
    /// For what changes many times a second: it is on disk once it has come to rest.
    virtual void SetOften(const QString& key, const QVariant& value) { Set(key, value); }

    int GetInt(const QString& key, int otherwise = 0) const;
    double GetNumber(const QString& key, double otherwise = 0) const;
    QString GetText(const QString& key, const QString& otherwise = {}) const;
};

/// Tokens and passwords: kept by the system's keyring, or in a file that only its owner can open.
class Secrets : public Store {
public:
    virtual ~Secrets() = default;

    /// False while the player is still unlocking the keyring. Until then only what was set since the start
    /// can be read.
    virtual bool IsReady() const { return true; }

    virtual std::optional<QString> Get(const QString& key) const = 0;
    virtual void Set(const QString& key, const QString& value) = 0;
    virtual void Delete(const QString& key) = 0;
};

/// Files that the game keeps for itself. A name is a name, not a path: separators are refused.
class Files {
public:
    virtual ~Files() = default;

    virtual std::optional<QByteArray> Read(const QString& name) const = 0;
    /// For a large file that is read in parts; none when there is none.
    virtual std::shared_ptr<QIODevice> Open(const QString& name) const = 0;
    /// Replaces it whole or not at all.
    virtual bool Write(const QString& name, const QByteArray& content) = 0;
    virtual void Delete(const QString& name) = 0;

    /// Files that the owner of this installation provides, such as keys. Never shipped with the client.
    virtual std::optional<QByteArray> ReadConfiguration(const QString& name) const = 0;
};

}  // namespace engine
