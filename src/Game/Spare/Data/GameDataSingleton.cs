namespace Tidemark.Game;

/// <summary>Data that exists once and is kept from run to run.</summary>
public abstract class GameDataSingleton<T> : IGameData where T : GameDataSingleton<T>, new()
{
    private string _identifier = "";

    public static T Instance => World.Current.State<Holder>().Value;

    public void Save() => GameDataManager.Instance.Save(_identifier);

    public virtual void OnAfterLoad() { }
    public virtual void OnBeforeSave() { }
    public virtual void OnApplicationClose() { }

    private sealed class Holder
    {
        public Holder()
        {
            var identifier = GameDataManager.GetIdentifierFromType<T>();
            Value = GameDataManager.Instance.Load<T>(identifier);
            Value._identifier = identifier;
        }

        public T Value { get; }
    }
}
