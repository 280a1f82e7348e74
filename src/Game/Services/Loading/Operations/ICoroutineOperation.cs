namespace Tidemark.Game;

public interface ICoroutineOperation
{
    /// <summary>Runs the operation once, as the steps of a routine.</summary>
    IEnumerator<Wait> Execute();
}
