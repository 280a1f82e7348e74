namespace Tidemark.Game;

/// <summary>Hands out furniture.</summary>
public sealed class InteriorObjectFactory : TypedFactory<InteriorObjectFactory, InteriorObject, string>
{
    public bool Has(string id)
    {
        foreach (var template in Templates)
        {
            if (template.Type == id)
                return true;
        }
        return false;
    }
}
