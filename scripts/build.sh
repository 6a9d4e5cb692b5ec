# Sourced by ./play, ./bot and ./test from the repository's root.
command -v dotnet >/dev/null || { echo "This needs the .NET 10 SDK (dotnet)." >&2; exit 1; }

# Usage: build_if_changed OUTPUT COMMAND SOURCE_FOLDER...
# A build takes seconds even when there is nothing to do, so OUTPUT.built records when the last good one started.
build_if_changed() {
    local output=$1 build=$2 stamp=$1.built changed log
    shift 2
    if [ -e "$output" ] && [ -e "$stamp" ]; then
        changed=$(find ./*.props global.json "$@" \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit)
        [ -n "$changed" ] || return 0
    fi
    echo "Building..." >&2
    # If a build created these folders, their parents would count as changed.
    find "$@" -name '*.csproj' | while read -r project; do mkdir -p "${project%/*}"/{bin,obj}; done
    mkdir -p "$(dirname "$output")"
    touch "$stamp.$$"
    log=$("$build") || { rm "$stamp.$$"; echo "$log" >&2; exit 1; }
    mv "$stamp.$$" "$stamp"
}
