namespace Tidemark.Engine;

internal enum ContentFileState
{
    Unread,
    Reading,
    Read,
}
