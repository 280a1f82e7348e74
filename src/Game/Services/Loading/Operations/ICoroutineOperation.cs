namespace Tidemark.Game;

public interface ICoroutineOperation
{
    /// <summary>Tries once, as the steps of a routine.</summary>
    IEnumerator<Wait> Execute();
}
