namespace Game;

/// <summary>The variant for the publisher's suite, which supplies no values.</summary>
public sealed class TamskSuiteRemoteDataProvider : IRemoteDataProvider
{
    public T GetRemoteData<T>(string remoteName, T defaultValue)
    {
        Log.Error("Tamsk suite not enabled!");
        return default!;
    }

    public bool DoesRemoteDataExist(string remoteName)
    {
        Log.Error("Tamsk suite remote value exist not implemented yet");
        return false;
    }
}
