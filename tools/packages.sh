# Sourced by ./play and ./test: installs missing system packages before a build, and reports build errors.

# need LIBRARY-OR-PROGRAM PACKAGE: adds the package to the missing ones if the library or program doesn't exist.
missing=
need() {
    case $1 in
        *.so*) { ldconfig -p 2>/dev/null || /sbin/ldconfig -p; } | grep -q "$1" ;;
        *) command -v "$1" >/dev/null ;;
    esac || missing="$missing $2"
}

# The packages needed to build the game and open its window.
need_game() {
    need dotnet dotnet-sdk-10.0
    need libGL.so.1 libgl1
    need libX11.so.6 libx11-6
    need libXrandr.so.2 libxrandr2
    need libXinerama.so.1 libxinerama1
    need libXcursor.so.1 libxcursor1
    need libXi.so.6 libxi6
}

# Installs the missing packages with apt if possible; otherwise lists them and exits.
install_missing() {
    [ -n "$missing" ] || return 0
    sudo=
    [ "$(id -u)" = 0 ] || sudo="sudo -n"
    echo "Installing:$missing"
    # shellcheck disable=SC2086
    if command -v apt-get >/dev/null && $sudo true 2>/dev/null && $sudo apt-get update -qq >/dev/null \
        && $sudo env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null; then
        return 0
    fi
    echo "These packages are missing and could not be installed from here. Install them, then try again:" >&2
    echo "  sudo apt-get install$missing" >&2
    case $missing in *dotnet*) echo "Not every system's packages have the .NET 10 SDK. Its makers tell how it is installed there." >&2 ;; esac
    exit 1
}

# Prints each build error only once, even if it affects every project.
tell_build_errors() {
    sed '/^$/d; /^Build FAILED/,$d; s/^.*\.csproj : //; s/ \[[^]]*\]$//' artifacts/build.log | awk '!told[$0]++' | head -n 40
}
