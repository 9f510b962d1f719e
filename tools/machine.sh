# Shared by ./play and ./test: looks for what the machine lacks, installs it where that is possible, and builds.
# shellcheck shell=bash

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SKIP_FIRST_TIME_EXPERIENCE=1
# Some machines switch languages off for all .NET programs; the game needs them.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=0

fail() {
    echo "$1" >&2
    exit 3
}

# What the C# runtime and the window need: file of the library, then the Debian package that brings it. Only the
# developer's package of ICU has the same name on every Debian.
RUNTIME_LIBRARIES="libicuuc.so:libicu-dev libssl.so.3:libssl3"
WINDOW_LIBRARIES="libGL.so.1:libgl1 libX11.so.6:libx11-6 libXrandr.so.2:libxrandr2 libXi.so.6:libxi6
    libXcursor.so.1:libxcursor1 libXinerama.so.1:libxinerama1 libXext.so.6:libxext6"

# Prints the packages whose library the system does not know.
missing_packages() {
    local known entry
    known=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null) || return 0
    for entry in "$@"; do
        [[ $known == *"${entry%%:*}"* ]] || echo "${entry##*:}"
    done
}

# Installs Debian packages, quietly, and says so once. Elsewhere names what is missing.
install() {
    local wanted=("$@") as_root="" log fault
    [ ${#wanted[@]} -gt 0 ] || return 0
    command -v apt-get >/dev/null || fail "Please install these with your system's package manager, then start again: ${wanted[*]}"
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || fail "Please install these as root, then start again: apt-get install ${wanted[*]}"
        as_root=sudo
    fi
    echo "Installing what this machine lacks, once: ${wanted[*]}"
    log=$(mktemp)
    {
        $as_root apt-get -o DPkg::Lock::Timeout=300 -qq update
        $as_root env DEBIAN_FRONTEND=noninteractive apt-get -o DPkg::Lock::Timeout=300 -qq -y \
            --no-install-recommends install "${wanted[@]}"
    } </dev/null >"$log" 2>&1 || {
        fault=$(grep '^E:' "$log" | head -1)
        rm -f "$log"
        fail "These could not be installed: ${wanted[*]}. ${fault:-Is there a network?}"
    }
    rm -f "$log"
}

need_dotnet() {
    command -v dotnet >/dev/null || fail "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download"
}

need_sdk() {
    need_dotnet
    # shellcheck disable=SC2046
    if [ "$(uname)" = Linux ]; then install $(missing_for_runtime); fi
    [ "$(dotnet --version 2>/dev/null | cut -d. -f1)" -ge 10 ] 2>/dev/null ||
        fail "The game needs the .NET SDK 10 or newer: https://dotnet.microsoft.com/download"
}

missing_for_runtime() {
    # shellcheck disable=SC2086
    missing_packages $RUNTIME_LIBRARIES
    # Without certificates no package source can be trusted.
    [ -n "$(ls -A /etc/ssl/certs 2>/dev/null)" ] || echo ca-certificates
}

# All that a game in a window needs, so that the player is asked once, and before the build.
need_window() {
    need_dotnet
    [ "$(uname)" = Linux ] || return 0
    local wanted
    # shellcheck disable=SC2086
    wanted="$(missing_for_runtime) $(missing_packages $WINDOW_LIBRARIES)"
    if [ -z "${DISPLAY:-}" ]; then
        command -v Xvfb >/dev/null || wanted="$wanted xvfb libgl1-mesa-dri"
    fi
    # shellcheck disable=SC2086
    install $wanted
}

# Starts a virtual screen that ends with this script, where there is no display.
need_display() {
    [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ] || return 0
    local number
    number=$(mktemp)
    # In a session of its own: a signal to the game must not take the screen away before the game has saved. It also ends
    # by itself after the game, whatever became of this script.
    setsid Xvfb -terminate -displayfd 6 -screen 0 3840x2160x24 -nolisten tcp 6>"$number" >/dev/null 2>&1 </dev/null &
    screen=$!
    trap 'kill "$screen" 2>/dev/null; wait "$screen" 2>/dev/null' EXIT
    for _ in {1..200}; do
        [ -s "$number" ] && break
        sleep 0.05
    done
    [ -s "$number" ] || fail "The virtual screen does not start."
    DISPLAY=":$(tr -d '\n' <"$number")"
    # The game tells the player about it.
    export DISPLAY VARNOK_VIRTUAL_SCREEN=1
    rm -f "$number"
}

# sources PROJECT CONDITION...: lists what a build of it reads, or the part that fits a condition of find.
sources() {
    local folders=(src)
    case $1 in
        *.slnx) folders+=(tests tools ./*.slnx) ;;
        tests/*) folders+=("$(dirname "$1")" tests/*.* tools) ;;
    esac
    shift
    find "${folders[@]}" ./*.props \( -name bin -o -name obj \) -prune \
        -o \( -name '*.cs' -o -name '*.csproj' -o -name '*.props' -o -name '*.slnx' \) "$@" -print | sort
}

# build VERB PROJECT STAMP OPTIONS...: lets dotnet build or publish when a source has come, gone or changed since the stamp, which lists them all.
is_built() { [ -e "$2" ] && [ -z "$(sources "$1" -newer "$2")" ] && [ "$(sources "$1")" = "$(cat "$2")" ]; }

build() {
    local verb=$1 project=$2 stamp=$3 log
    shift 3
    if is_built "$project" "$stamp"; then return; fi
    need_sdk
    mkdir -p out
    # Of several starts at once, one builds and the others wait for it.
    exec 9>out/build.lock
    if command -v flock >/dev/null && ! flock -n 9; then
        flock 9
        if is_built "$project" "$stamp"; then
            exec 9>&-
            return
        fi
    fi
    log=$(mktemp)
    if compgen -G "out/*.stamp" >/dev/null; then echo "Building ..."; else echo "Building, which takes a minute the first time ..."; fi
    sources "$project" >"$stamp.$$"
    if ! dotnet "$verb" "$project" "$@" -c Release -v q -nologo -clp:ErrorsOnly >"$log" 2>&1 </dev/null 9>&-; then
        # One line in place of one for each project.
        if grep -q 'NU1301' "$log"; then echo "The libraries that the game is built with can't be fetched from NuGet. Is there a network?" >&2; else sort -u "$log" >&2; fi
        rm -f "$log"
        fail "The build failed."
    fi
    rm -f "$log"
    # The stamp is as old as the start of the build: what was saved meanwhile is built next time.
    mv "$stamp.$$" "$stamp"
    exec 9>&-
}
