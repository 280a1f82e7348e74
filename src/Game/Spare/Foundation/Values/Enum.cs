namespace Tidemark.Game.Foundation;

public static class Enum
{
    public static IEnumerable<T> GetValues<T>() where T : struct, System.Enum => System.Enum.GetValues<T>();
}
