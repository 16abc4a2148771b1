# Shared by ./play and ./check: says what happens, installs what is missing, builds.
# shellcheck shell=bash

say() { printf '\033[1m==> %s\033[0m\n' "$*"; }
fail() { printf '\033[1;31m%s\033[0m\n' "$*" >&2; exit 1; }

# The sandbox of the browser that shows the adverts can't start as root. For everybody else it stays on.
[ "$(id -u)" != 0 ] || export QTWEBENGINE_DISABLE_SANDBOX=1

# On a Wayland desktop X is there as well, most of the time. Only X tells the game that it has been minimised.
export QT_QPA_PLATFORM="${QT_QPA_PLATFORM:-xcb;wayland}"

install_packages() {  # lists of packages...
    command -v dpkg-query >/dev/null || fail "This needs Debian 12 or 13, or a system like them: there is no dpkg here."
    local names=2 missing
    ! grep -qs '^12' /etc/debian_version || names=1
    missing=$(comm -23 <(sed '/^#/d' "$@" | cut -d' ' -f$names | sort -u) \
                       <(dpkg-query -W -f='${db:Status-Abbrev}${Package}\n' | sed -n 's/^ii *//p' | sort -u) | tr '\n' ' ')
    [ -z "$missing" ] && return
    say "Installing what is missing: $missing"
    local root=()
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || fail "Installing needs administrator rights. Run as root: apt-get install $missing"
        root=(sudo)
    fi
    "${root[@]}" apt-get update -qq || fail "The package lists can't be fetched; the lines above say why."
    # shellcheck disable=SC2086
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null ||
        fail "Some packages could not be installed; the lines above say why."
}

need_disk() {  # megabytes that build/ takes in the end
    local free built
    free=$(df -Pm . | awk 'NR==2 {print $4}')
    built=$(du -sm build | cut -f1)
    [ $((free + built)) -ge "$1" ] || fail "Too little disk space: $free MB are free here, $(($1 - built)) MB are needed."
}

build() {  # folder, targets, cmake options...
    local folder=$1 targets=$2 cmake
    shift 2
    cmake=$(cmake --version | sed -n 's/^cmake version //p')
    # In a folder that was moved or copied, it would go on building the old one, and after an upgrade of the system keep
    # what was built for the one before.
    [[ -d $folder/CMakeFiles/$cmake &&
        "$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$folder/CMakeCache.txt" 2>/dev/null)" -ef . ]] || rm -rf "$folder"
    [ -f "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "$@" >"$folder.log" 2>&1 || {
        tail -n 30 "$folder.log" >&2
        fail "The build could not be set up."
    }
    # shellcheck disable=SC2086
    ninja -C "$folder" $targets || fail "The build failed; the first error above says where."
}
