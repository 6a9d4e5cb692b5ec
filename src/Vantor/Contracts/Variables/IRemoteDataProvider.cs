namespace Vantor;

/// <summary>Provides values that are configured outside the game.</summary>
public interface IRemoteDataProvider
{
    T GetRemoteData<T>(string remoteName, T defaultValue);

    bool DoesRemoteDataExist(string remoteName);
}
