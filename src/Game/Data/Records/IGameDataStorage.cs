namespace Tidemark.Game;

/// <summary>Where the <see cref="GameDataManager"/> puts its records.</summary>
public interface IGameDataStorage
{
    /// <returns>Null when there is no such record.</returns>
    T? Load<T>(string identifier) where T : class;

    void Save(string identifier, object data);

    /// <returns>Whether there was such a record.</returns>
    bool Remove(string identifier);
}
