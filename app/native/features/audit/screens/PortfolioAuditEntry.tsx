import {PlainScreen} from '#/components/PlainScreen';

export const PortfolioAuditEntry = () => <PlainScreen title="Portfolio audit entry" />;
